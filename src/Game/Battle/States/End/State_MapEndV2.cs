namespace VIDA;

public partial class SceneBattle
{
    /// <summary>A map is over: the next one begins, or the quest ends.</summary>
    private sealed class State_MapEndV2 : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            self.SendCheckMultiPlay();
            self.RemoveLog();
            foreach (var trigger in self.mTutorialTriggers ?? []) trigger.OnMapEnd();
            var hub = GameManager.Instance;
            if (hub.Player.IsAutoRepeatQuestMeasuring || !self.mCurrentQuest!.IsMissionCompleteALL()) hub.EndQuestPlayTime();
            if (self.Core.GetQuestResult() == BattleCore.QuestResult.Win)
            {
                if (self.Core.CheckNextMap())
                {
                    self.mTacticsUnits.Clear();
                    self.Core.IncrementMap();
                    self.GotoMapStart();
                    return;
                }
                DebugUtility.Log(">>>>>>>>>>>>" + self.mCurrentQuest!.iname);
            }
            self.TriggerWinEvent();
        }
    }
}
