namespace VIDA;

// How the battles of guilds end.
public partial class SceneBattle
{
    private ReqGuildRaidBtlEnd GuildRaidEnd(BtlResultTypes result, BattleCore.Record record, string trophies, string bingo) => new(
        GameManager.Instance.Player.PlayerGuild?.Gid ?? 0, Core.BtlID, result, GlobalVars.CurrentRaidBossId, Core.GetRemainingActionCount(Core.CurrentMap!.LoseMonitorCondition),
        Core.Enemys!.Find(static unit => unit.IsRaidBoss), GlobalVars.CurrentBattleType == GuildRaidBattleType.Main ? record.used_items : null, www =>
        {
            if (!Network.IsError) GameManager.Instance.RecentGuildRaidBtlEndParam = FlowNode_Network.ReadBody<ReqGuildRaidBtlEnd.Response>(www);
            SubmitResultCallback(www);
        }, record, trophies, bingo);

    private ReqGvGBattleExec GuildWarEnd(BtlResultTypes result)
    {
        var (own, guard) = (GlobalVars.GvGOffenseParty.Get()!, GlobalVars.GvGDefenseParty.Get()!);
        var outcome = new
        {
            result = result switch { BtlResultTypes.Win => "win", BtlResultTypes.Lose => "lose", _ => "" },
            units = Wounds(own, EUnitSide.Player),
            defense = new { id = guard.Id, win_num = guard.WinNum, units = Wounds(guard, EUnitSide.Enemy) },
        };
        return new(GlobalVars.GvGNodeId, GameManager.Instance.Player.PlayerGuild!.Gid, GlobalVars.GvGGroupId, outcome, SubmitGuildWarResultCallback);

        object Wounds(GvGParty party, EUnitSide side) => party.Units.ConvertAll(unit => new { iid = unit.UniqueID, hp = Core.GetGvGFinishHp(side, unit) });
    }

    private void SubmitGuildWarResultCallback(WWWResult www)
    {
        if (Network.IsError && Network.ErrCode is Network.EErrCode.Guild_NotJoined or (>= Network.EErrCode.GvG_OutOfPeriod and <= Network.EErrCode.GvG_BattleHalfTime))
        {
            OnColoRankModify();
            return;
        }
        SubmitResultCallback(www);
        if (!mQuestResultSent) return;
        GlobalVars.ResultGvGCapture.Set(FlowNode_Network.ReadBody<ReqGvGBattleExec.Response>(www) is { is_capture: not 0 });
        mArenaSubmitMode = eArenaSubmitMode.SUCCESS;
    }
}
