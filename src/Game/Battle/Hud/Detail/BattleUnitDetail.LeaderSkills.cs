/*
 * Decides which leader skills the panel has room for and binds the skills to those places.
 * ShowLeaderSkills runs once, when the panel wakes, and sets visibility by the type of battle;
 * RefreshLeaderSkills runs for each unit shown and changes only the bound data and the card mark.
 * Refresh later reads the same bindings to tell whether there is any leader skill at all.
 */
namespace VIDA;

// The skills that leaders lend everybody on their side.
public partial class BattleUnitDetail
{
    public GameObject? GoLeaderSkill;
    public GameObject? GoLeaderSkillBadge;
    public GameObject? GoLeader2Skill;
    public GameObject? GoFriendSkill;

    /// <summary>Tells that leader and friend wear cards of one kind.</summary>
    public GameObject? ConceptCardLSObj;
    public BitmapText? ConceptCardLSCoef;

    /// <summary>What the friend's leader skill adds. A leader who wears a card's skill gets the card's bonus instead.</summary>
    public SkillData? CheckFriendLeaderSkill(Unit? leader, Unit? friend)
    {
        // Only a leader with a card's skill and a main card goes on to the comparison of cards;
        // otherwise the friend's own skill holds.
        if (leader?.LeaderSkill is not { Condition: ESkillCondition.CardLsSkill } || leader.UnitData.MainConceptCard is not { } own)
            return friend?.LeaderSkill;
        // From here on the result is null, so the friend's place stays empty; what is left to do
        // is to show the card mark.
        if (friend?.UnitData.MainConceptCard is not { } card || !ConceptCardLSObj) return null;
        var master = GameManager.Instance.MasterParam;
        bool covered = master.IsContainsConceptCardLeaderSkill(own.LeaderSkillName, card.Param);
        ConceptCardLSObj!.SetActive(covered);
        // The coefficient depends on the friend's card, by its rarity and awakenings, not on the
        // leader's.
        if (covered) GameUtility.SetText(ConceptCardLSCoef, master.GetConceptCardLsBuffFriendCoef(card.Rarity, card.AwakeCount).ToString());
        return null;
    }

    private void ShowLeaderSkills(BattleCore battle)
    {
        // Here "together" is multiplayer that isn't versus. It hides the leader's skill unless the
        // battle allows it or is a multiplayer tower.
        bool together = battle.IsMultiPlay && !battle.IsMultiVersus, tower = battle.IsMultiTower;
        // In a tower the floor decides whether a friend may help; elsewhere a friend has a place
        // only outside versus and joint play.
        bool friend = battle.IsTower ? GameManager.Instance.FindTowerFloor(SceneBattle.Instance!.CurrentQuest?.iname) is { can_help: true }
            : !battle.IsMultiVersus && !together;
        GameUtility.SetGameObjectActive(GoLeaderSkill, tower || !together || battle.IsMultiLeaderSkill);
        GameUtility.SetGameObjectActive(GoLeader2Skill, tower);
        GameUtility.SetGameObjectActive(GoLeaderSkillBadge, tower);
        GameUtility.SetGameObjectActive(GoFriendSkill, friend && !tower);
    }

    private void RefreshLeaderSkills(Unit unit)
    {
        GameObject?[] places = [GoLeaderSkill, GoLeader2Skill, GoFriendSkill];
        // Emptied first, since the binds below skip missing skills and would leave those of the
        // unit shown before.
        foreach (var place in places) DataSource.Clear(place);
        GameUtility.SetGameObjectActive(ConceptCardLSObj, false);
        var battle = mBc!;
        if (battle.IsMultiTower)
        {
            // A multiplayer tower has two leaders and no friend, and enemies there show no leader
            // skill.
            if (unit.Side != EUnitSide.Player) return;
            Bind(GoLeaderSkill, LeaderOf(0)?.LeaderSkill);
            Bind(GoLeader2Skill, LeaderOf(1)?.LeaderSkill);
            return;
        }
        if (unit.Side == EUnitSide.Player)
        {
            Bind(GoLeaderSkill, battle.Leader?.LeaderSkill);
            if (battle.IsFriendStatus) Bind(GoFriendSkill, CheckFriendLeaderSkill(battle.Leader, battle.Friend));
        }
        else if (battle.IsMultiVersus && unit.Side == EUnitSide.Enemy)
        {
            Bind(GoLeaderSkill, battle.EnemyLeader?.LeaderSkill);
        }

        // A place beyond the list asks for index -1, which ElementAtOrDefault answers with null.
        // With one leader listed, LeaderOf(1) is null.
        Unit? LeaderOf(int place) => battle.Player.ElementAtOrDefault(battle.MtLeaderIndexList.Count > place ? battle.MtLeaderIndexList[place] : -1);

        static void Bind(GameObject? place, SkillData? skill)
        {
            if (place && skill is not null) DataSource.Bind(place!, skill);
        }
    }
}
