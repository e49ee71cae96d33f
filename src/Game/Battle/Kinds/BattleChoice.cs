namespace VIDA;

/// <summary>
/// What the player chose for a battle, handed along from the request to the scene. Screens leave their choice in <see cref="GlobalVars"/>,
/// and what content reads during the battle stands there too: both are read and written only here.
/// </summary>
public sealed record BattleChoice(QuestParam Quest)
{
    public BattleKind Kind => BattleKind.Of(Quest.type);

    /// <summary>Who lends a unit, and which.</summary>
    public string? Friend { get; private init; }
    public SupportData? Support { get; private init; }
    public RankingQuestParam? Ranking { get; private init; }

    /// <summary>The battle is fought to see how long it takes, and then repeats by itself.</summary>
    public bool IsMeasured { get; private init; }

    private static PlayerData Player => GameManager.Instance.Player;

    /// <summary>What the screens have left behind.</summary>
    public static BattleChoice Made(QuestParam quest)
    {
        bool measured = PartyWindow2.IsAutoRepeatQuestCheck;
        if (measured || quest.IsScenario) // a story begins without a party, and who came along last must not be paid for it
        {
            GlobalVars.SelectedFriendID = null;
            GlobalVars.SelectedSupport.Set(null);
        }
        var ranked = RankingQuestScheduleParam.FindRankingQuestParamBySchedule(RankingQuestScheduleParam.RakingQuestScheduleGetFlags.Open);
        return new(quest)
        {
            Friend = GlobalVars.SelectedFriendID, Support = GlobalVars.SelectedSupport.Get(), IsMeasured = measured,
            Ranking = ranked.Find(ranking => ranking.iname == quest.iname), // whichever way led to the quest
        };
    }

    /// <summary>What the server has made of the choice, which also counts for a battle that is taken up again.</summary>
    public static BattleChoice Granted(QuestParam quest, Json_BtlInfo info) => new(quest)
    {
        Friend = info.help?.fuid,
        Support = string.IsNullOrEmpty(info.help?.fuid) ? null : Lent(info.help),
    };

    /// <summary>Leaves everything where content and screens look for it.</summary>
    public void Publish(Json_BtlInfo info)
    {
        if (info.multi_floor != 0) GlobalVars.SelectedMultiTowerFloor = info.multi_floor;
        GlobalVars.SelectedPartyIndex.Set((int)Kind.Party);
        Player.SetPartyCurrentIndex((int)Kind.Party);
        if (Quest.type == QuestTypes.Ordeal)
        {
            GlobalVars.OrdealSupports = [.. (info.ordeals ?? []).Where(static team => team.help != null).Select(static team => (SupportData?)Lent(team.help!))];
            GlobalVars.SelectedFriendID = GlobalVars.OrdealSupports.FirstOrDefault()?.FUID;
        }
        else
        {
            GlobalVars.SelectedFriendID = Friend;
            GlobalVars.SelectedSupport.Set(Support);
        }

        GlobalVars.CurrentWorldRaidIname.Set(info.worldraid?.worldraid_iname ?? "");
        GlobalVars.CurrentRaidBossIname.Set(info.worldraid?.boss_iname ?? "");
        GlobalVars.CurrentWorldRaidBossHP.Set(info.worldraid?.current_hp ?? -1);
        GlobalVars.CurrentRaidRound.Set(-1);
        GlobalVars.CurrentRaidBossHP.Set(-1);
        Kind.TellBoss(Quest, info);
        BattleSpeedController.SetupEnableBattleSpeedList(info.expansions);
    }

    private static SupportData Lent(Json_Support json)
    {
        var support = new SupportData();
        support.Deserialize(json);
        return support;
    }
}
