using static VIDA.Network;

namespace VIDA;

// Contests tell their result before the battle shows, and the scene waits for the answer.
public partial class SceneBattle
{
    public bool IsArenaRankupInfo() => GlobalVars.ResultArenaBattleResponse?.reward_info.IsReward() == true;

    /// <summary>By how many places the player has passed the best rank so far.</summary>
    public int CalcArenaRankDelta() =>
        GlobalVars.ResultArenaBattleResponse is { } result ? Math.Max(GameManager.Instance.Player.ArenaRankBest - result.new_rank, 0) : 0;

    internal void SubmitArenaResultCallback(WWWResult www)
    {
        if (IsError && ErrCode is EErrCode.ColoRankLower or EErrCode.ColoRankModify or EErrCode.ColoMyRankModify
            or EErrCode.ColoCantSelect or EErrCode.ColoCostShort or EErrCode.ColoIntervalShort)
        {
            OnColoRankModify();
            return;
        }
        SubmitResultCallback(www);
        if (!mQuestResultSent) return;
        GlobalVars.ResultArenaBattleResponse = new ArenaBattleResponse();
        GlobalVars.ResultArenaBattleResponse.Deserialize(FlowNode_Network.Body<Json_ArenaPlayerDataAll>(www).btlres);
        mArenaSubmitMode = eArenaSubmitMode.SUCCESS;
        CountArenaResult(GameManager.Instance.Player, GlobalVars.ResultArenaBattleResponse);
    }

    /// <summary>For the missions. The player's own record keeps the former ranks, which the result screen compares with.</summary>
    private void CountArenaResult(PlayerData player, ArenaBattleResponse result)
    {
        player.UpdateArenaRankTrophyStates(result.new_rank, IsArenaRankupInfo() ? result.new_rank : player.ArenaRankBest);
        player.OnGoldChange(result.got_gold);
    }

    /// <summary>Things have changed since the player chose. The battle does not count and is not shown.</summary>
    private void OnColoRankModify()
    {
        string message = ErrorText;
        RemoveAPI();
        ResetError();
        UIUtility.SystemMessage(message, _ => (mQuestResultSent, mArenaSubmitMode) = (true, eArenaSubmitMode.FAILED), systemModal: true, systemModalPriority: -1);
    }

    internal void SubmitDuelResultCallback(WWWResult www)
    {
        if (FlowNode_Network.HasCommonError(www)) return;
        if (IsError)
        {
            if (ErrCode is EErrCode.Duel_CantSelect or EErrCode.Duel_CostOver or EErrCode.Duel_IntervalNow or EErrCode.Duel_CalcRankingNow or EErrCode.ColoIsBusy) OnColoRankModify();
            else if (ErrCode is EErrCode.Duel_OutOfPeriod or EErrCode.Duel_NotEnd or EErrCode.Duel_PlayerLvShot or EErrCode.QuestNotEnd) FlowNode_Network.Failed();
            else FlowNode_Network.Retry();
            return;
        }
        if (Answer.Take<ReqBtlDuelEnd.Response>(www, body => TakeOver(body, www)) is null) return;
        if (Core.IsAutoBattle) GameUtility.SetDefaultSleepSetting();
        (mQuestResultSent, mArenaSubmitMode) = (true, eArenaSubmitMode.SUCCESS);
        BattleCore.RemoveSuspendData();
    }

    private void TakeOver(ReqBtlDuelEnd.Response json, WWWResult www)
    {
        var hub = GameManager.Instance;
        var player = hub.Player;
        if (json.player != null) hub.Deserialize(json.player);
        if (json.items != null) hub.Deserialize(json.items);
        if (json is { is_mail_cards: 0, cards.Length: > 0 }) player.OnDirtyConceptCardData();
        if (json.runes_detail is { Length: > 0 }) player.NoteRunes(json.rune_storage_used);
        if (json.guild_trophies != null) player.GuildTrophyData.OverwriteGuildTrophyProgress(json.guild_trophies, true);
        hub.HotDealManageData.Deserialize(json.hot_deals, is_refresh: false);
        DuelResultWindow.Setup(json.btl_result, json.reward_break_down, Core.ArenaCalcResult == BattleCore.QuestResult.Win, () =>
        {
            player.TrophyData.RegistTrophyStateDictByProgExtra(json.trophyprogs);
            player.TrophyData.RegistTrophyStateDictByProgExtra(json.bingoprogs);
            hub.ServerSyncTrophyExecEnd(www);
        });
    }

    internal void SubmitGuildWarResultCallback(WWWResult www)
    {
        if (Network.IsError && Network.ErrCode is Network.EErrCode.Guild_NotJoined or (>= Network.EErrCode.GvG_OutOfPeriod and <= Network.EErrCode.GvG_BattleHalfTime))
        {
            if (Network.ErrCode == Network.EErrCode.GvG_HasCapture) GlobalVars.ResultGvGCapture.Set(true);
            BattleCore.RemoveSuspendData();
            OnColoRankModify();
            return;
        }
        SubmitResultCallback(www);
        if (!mQuestResultSent) return;
        GlobalVars.ResultGvGCapture.Set(FlowNode_Network.ReadBody<ReqGvGBattleExec.Response>(www) is { is_capture: not 0 });
        mArenaSubmitMode = eArenaSubmitMode.SUCCESS;
    }
}
