namespace VIDA;

public partial class SceneBattle
{
    /// <summary>The player comes back to a battle that the others have finished.</summary>
    private sealed class State_ComfirmFinishbattle : State<SceneBattle>
    {
        private bool mIsFadeIn;

        public override void Begin(SceneBattle self)
        {
            GameUtility.SetDefaultSleepSetting();
            ProgressWindow.Close();
            GameUtility.FadeOut(1);
        }

        public override void Update(SceneBattle self)
        {
            if (mIsFadeIn)
            {
                if (self.mAlreadyEndBattle) self.ForceEndQuest();
                return;
            }
            if (GameUtility.IsScreenFading) return;
            GameUtility.FadeIn(1);
            self.mBattleUI_MultiPlay.OrNull()?.OnAlreadyFinish();
            mIsFadeIn = true;
        }
    }
}
