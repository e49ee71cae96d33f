/*
 * Tells from a quest's type and its own flags what a battle of it permits, how many members the
 * player brings and which parties fight. The answers are worked out on each call from the quest,
 * and in places from the chosen party or the room, so they follow a change of state at once. In
 * most checks the type is asked first and can overrule the flag. Only the table of attack bonuses
 * is written here, and it must be set before it says anything.
 */
namespace VIDA;

/// <summary>What a quest allows in its battles.</summary>
public partial class QuestParam
{
    /// <summary>
    /// Both players' quests and lone ones need AllowAutoPlay, but co-op also asks the room. For the
    /// rest FirstAutoPlayProhibit holds only until the quest is cleared: with both flags set, a
    /// quest not yet Cleared gives false, and the same quest once Cleared gives true.
    /// </summary>
    public bool CheckAllowedAutoBattle() => type switch
    {
        QuestTypes.Arena or QuestTypes.VersusRank or QuestTypes.MultiTower or QuestTypes.GvG or QuestTypes.None => false,
        QuestTypes.Multi or QuestTypes.MultiGps => AllowAutoPlay && GameManager.Instance.IsAutoAllowedInRoom(),
        _ => AllowAutoPlay && (!FirstAutoPlayProhibit || state == QuestStates.Cleared),
    };

    /// <summary>
    /// A tutorial can't be left, even where its data sets AllowRetreat.
    /// </summary>
    public bool CheckAllowedRetreat() => type != QuestTypes.Tutorial && AllowRetreat;
    public bool CheckDisableAbilities() => DisableAbilities;
    public bool CheckDisableItems() => DisableItems;
    public bool CheckDisableContinue() => DisableContinue;
    public bool CheckEnableQuestResult() => type is not (QuestTypes.Tutorial or QuestTypes.GvG or QuestTypes.Arena);
    public bool CheckEnableGainedItem() => type != QuestTypes.Tutorial;
    public bool CheckEnableGainedGold() => type != QuestTypes.Tutorial;
    public bool CheckEnableGainedExp() => type != QuestTypes.Tutorial;

    /// <summary>
    /// This names the types that are left out, so a type added later can be suspended unless it is
    /// put here.
    /// </summary>
    public bool CheckEnableSuspendStart() =>
        type is not (QuestTypes.Multi or QuestTypes.Tutorial or QuestTypes.MultiGps or QuestTypes.GvG or QuestTypes.Arena);

    /// <summary>How many main members the player chooses; in some quests a place is kept for a guest.</summary>
    public int GetSelectMainMemberNum() =>
        GetSelectMainMemberNum(GameManager.Instance.Player.FindPartyOfType((PlayerPartyTypes)GlobalVars.SelectedPartyIndex.Get()).MAX_MAINMEMBER);

    /// <summary>The same for a party with so many places in front.</summary>
    public int GetSelectMainMemberNum(int most)
    {
        // With 4 places in front, co-op gives 3, an event 4 and a free versus battle 0. A story
        // quest gives 3 when the last place is kept for its own hero, otherwise 4.
        return type switch
        {
            QuestTypes.Multi or QuestTypes.MultiGps => most - 1,
            QuestTypes.Story or QuestTypes.Tutorial or QuestTypes.Character => BringsOwnHero ? most - 1 : most,
            QuestTypes.VersusFree or QuestTypes.VersusRank or QuestTypes.MultiTower or QuestTypes.RankMatch or QuestTypes.None => 0,
            _ => most,
        };
    }

    // Only then the player can't fill the last main place.
    private bool BringsOwnHero => questParty is { } party ? party.type_4 != PartySlotType.Free : units.Length > 0;

    /// <summary>
    /// Here the types let in are named, so a type added later has no sub members until it joins the
    /// list.
    /// </summary>
    public bool CheckEnableEntrySubMembers() => type is QuestTypes.Story or QuestTypes.Tutorial or QuestTypes.Free or QuestTypes.Event
        or QuestTypes.Character or QuestTypes.Tower or QuestTypes.Gps or QuestTypes.StoryExtra or QuestTypes.Beginner or QuestTypes.Raid
        or QuestTypes.GuildRaid or QuestTypes.CombatPower;

    /// <summary>
    /// Without a table the bonus is 0. Otherwise the enum's value is the index, so the table must
    /// reach as far as the highest attack type asked for.
    /// </summary>
    public int GetAtkTypeMag(AttackDetailTypes attackType) => AtkTypeMags is null ? 0 : AtkTypeMags[(int)attackType];
    public void SetAtkTypeMag(int[] mags) => AtkTypeMags = mags;

    /// <summary>The party used for a kind of quest.</summary>
    public static PlayerPartyTypes QuestToPartyIndex(QuestTypes type) => BattleKind.Of(type).Party;

    /// <summary>The parties of both sides.</summary>
    public void GetPartyTypes(out PlayerPartyTypes playerPartyType, out PlayerPartyTypes enemyPartyType) => (playerPartyType, enemyPartyType) = type switch
    {
        QuestTypes.Multi or QuestTypes.MultiGps => (PlayerPartyTypes.Multiplay, PlayerPartyTypes.Multiplay),
        QuestTypes.Arena => (PlayerPartyTypes.Arena, PlayerPartyTypes.ArenaDef),
        QuestTypes.Event or QuestTypes.Gps or QuestTypes.Beginner => (PlayerPartyTypes.Event, PlayerPartyTypes.Event),
        QuestTypes.Tower => (PlayerPartyTypes.Tower, PlayerPartyTypes.Tower),
        _ => (PlayerPartyTypes.Normal, PlayerPartyTypes.Normal),
    };
}
