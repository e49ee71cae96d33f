using static VIDA.Network;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>Has the server take the price, then puts everybody back on their feet.</summary>
    private sealed class State_ContinueQuest : State<SceneBattle>
    {
        private bool mRequested;

        public override void Begin(SceneBattle self)
        {
            GameUtility.FadeOut(1);
            BattleSpeedController.OnContinue();
            self.BattleUI?.OnContinueDecide();
        }

        public override void Update(SceneBattle self)
        {
            if (mRequested || GameUtility.IsScreenFading) return;
            mRequested = true;
            if (Mode == EConnectMode.Offline) ResBtlComCont(new Json_Battle { btlid = self.Core.BtlID, btlinfo = new Json_BtlInfo() });
            else RequestAPI(new ReqBtlComCont(self.Core.BtlID, self.Core.GetQuestRecord(), OnSuccess, self.Core.IsMultiPlay, self.Core.IsMultiTower));
        }

        private void OnSuccess(WWWResult www)
        {
            if (IsError)
            {
                switch (ErrCode)
                {
                    case EErrCode.CantContinue: FlowNode_Network.Failed(); break;
                    case EErrCode.ContinueCostShort:
                        RemoveAPI();
                        ResetError();
                        self.GotoState<State_ExitQuest>();
                        break;
                    default: FlowNode_Network.Retry(); break;
                }
                return;
            }
            if (Answer.Take<Json_Battle>(www, ResBtlComCont) is null) return;
            AnalyticsManager.TrackOriginalCurrencyUse(ESaleType.Coin, GameManager.Instance.MasterParam.FixParam.ContinueCoinCost, "ContinueQuest");
        }

        private void ResBtlComCont(Json_Battle answer) => self.ContinueBattle(answer.btlid, answer.btlinfo?.seed ?? 0);
    }

    private void ContinueBattle(long btlid, int seed)
    {
        CloseBattleUI();
        foreach (var figure in mTacticsUnits) HideUnitCursor(figure); // whose turn it was has lost it
        foreach (var unit in Core.Player)
        {
            if (FindUnitController(unit) is not { } figure) continue;
            if (unit.IsJump) figure.SetVisible(true);
            if (unit.IsDead) RemoveFigure(unit);
        }
        GameUtility.FadeIn(1);
        mUnitStartCount = 0;
        foreach (var gone in Core.ContinueStart(btlid, seed)) RemoveFigure(gone);
        RefreshJumpSpots();
        foreach (var unit in Core.Player) FindUnitController(unit)?.UpdateBadStatus();
        UnitQueue.Instance.OrNull()?.Refresh(0);
        GotoState<State_WaitFade<State_WaitForLog>>(); // or they would rise in the dark
    }
}
