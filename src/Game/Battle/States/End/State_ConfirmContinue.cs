namespace VIDA;

public partial class SceneBattle
{
    /// <summary>Offers to go on with a lost battle for coins.</summary>
    private sealed class State_ConfirmContinue : State<SceneBattle>
    {
        private static int Price => GameManager.Instance.MasterParam.FixParam.ContinueCoinCost;

        public override void Begin(SceneBattle self) => Confirm();

        private void Confirm()
        {
            if (!ContinueWindow.Create(self.mContinueWindowRes, OnDecide, OnCancel)) OnCancel(null);
        }

        private void OnCancel(GameObject? dialog) => self.GotoState<State_ExitQuest>();

        private void OnDecide(GameObject? dialog)
        {
            var player = GameManager.Instance.Player;
            if (player.Coin < Price)
            {
                GameManager.Instance.ConfirmBuyCoin(Confirm, Confirm); // whoever doesn't go to the shop hasn't given in yet
                return;
            }
            player.DEBUG_CONSUME_COIN(Price);
            if (!self.mCurrentQuest!.IsAutoRepeatQuestFlag || !player.IsAutoRepeatQuestMeasuring)
            {
                self.GotoState<State_ContinueQuest>();
                return;
            }
            UIUtility.SystemMessage(LocalizedText.Get("sys.AUTO_REPEAT_QUEST_CAUTION_FAILED_QUEST_CONTINUE"), _ =>
            {
                player.AutoRepeatQuestProgress.Reset();
                self.BattleUI?.OnAutoBattleToggle();
                self.BattleUI?.OnBattleSpeedToggle();
                self.GotoState<State_ContinueQuest>();
            });
        }
    }
}
