namespace VIDA;

public partial class SceneBattle
{
    /// <summary>A map is over: the next one begins, or the quest ends.</summary>
    private sealed class State_MapEndV2 : State<SceneBattle>
    {
        private const float Leaving = 0.5f;

        private bool mGoesOn;

        public override void Begin(SceneBattle self)
        {
            self.SendCheckMultiPlay();
            self.RemoveLog();
            foreach (var trigger in self.mTutorialTriggers ?? []) trigger.OnMapEnd();
            var hub = GameManager.Instance;
            if (hub.Player.IsAutoRepeatQuestMeasuring || !self.mCurrentQuest!.IsMissionCompleteALL() || self.IsFirstLap) hub.EndQuestPlayTime();
            if (!hub.Player.IsAutoRepeatQuestMeasuring && !self.Core.RequestAutoBattle) hub.ResetQuestPlayTime(); // the player has fought along
            if (self.Core.GetQuestResult() == BattleCore.QuestResult.Win)
            {
                if (self.Core.CheckNextMap())
                {
                    mGoesOn = true;
                    FadeController.Instance.LayTiles(Leaving); // nobody sees the ground go
                    return;
                }
                DebugUtility.Log(">>>>>>>>>>>>" + self.mCurrentQuest!.iname);
            }
            self.TriggerWinEvent();
        }

        public override void Update(SceneBattle self)
        {
            if (!mGoesOn || GameUtility.IsScreenFading) return;
            self.mTacticsUnits.Clear();
            self.Core.IncrementMap();
            self.GotoMapStart();
        }
    }
}
