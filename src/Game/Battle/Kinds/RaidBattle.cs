namespace VIDA;

/// <summary>A raid boss that the player has found, or helps others with.</summary>
internal class RaidBattle : QuestBattle
{
    public RaidBattle() : this(QuestTypes.Raid)
    {
    }

    protected RaidBattle(params QuestTypes[] types) : base(types)
    {
    }

    public override PlayerPartyTypes Party => PlayerPartyTypes.Raid;
    public override RestorePoints Room => RestorePoints.Raid;
    public override bool PaysSpoils => false;

    public override void TellBoss(QuestParam quest, Json_BtlInfo info)
    {
        GlobalVars.CurrentRaidBossId.Set(info.boss_id);
        GlobalVars.CurrentRaidRound.Set(info.round);
        GlobalVars.CurrentRaidBossHP.Set(info.boss_info?.current_hp ?? 0);
    }

    protected override void ShowGoal(FlowNode_BattleUI ui) => ui.OnQuestStart_Raid();
    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_Raid();
    public override bool AlwaysHasResult(BattleCore.Record record) => true;
    public override bool ShowsLostBattle(QuestParam quest) => true;
}
