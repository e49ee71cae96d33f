using System.Collections;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>The story of the quest, if any of it comes before the battle.</summary>
    private class State_Start : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            var quest = self.mCurrentQuest!;
            bool isTold = self.mIsFirstPlay || quest.IsScenario; // who chooses a mere story again wants to see it again
            if (!string.IsNullOrEmpty(quest.event_start) && isTold && !self.Core.CheckEnableSuspendStart()) self.StartTask(Story(self, quest.event_start));
            else GoOn(self, quest, hasSeenStory: false);
        }

        private static IEnumerator Story(SceneBattle self, string name)
        {
            GameUtility.SetNeverSleep();
            var request = GameUtility.LoadResourceAsyncChecked<EventScript>("Events/" + name);
            while (request is { isDone: false })
            {
                ProgressWindow.SetLoadProgress(request.progress);
                yield return WaitFor.EndOfFrame;
            }
            yield return ProgressWindow.CloseInTheDark();
            GameUtility.SetDefaultSleepSetting();
            if ((request?.asset as EventScript).OrNull()?.OnStart().OrNull() is { } sequence)
            {
                self.mDownloadTutorialAssets = true;
                while (sequence.IsPlaying) yield return WaitFor.EndOfFrame;
                self.mDownloadTutorialAssets = false;
                while (!AssetDownloader.isDone) yield return WaitFor.EndOfFrame;
                if (!FadeController.Instance.IsScreenFaded(0)) FadeController.Instance.FadeTo(Color.Black, 0, 0);
                Objects.Destroy(sequence.GameObject);
                yield return WaitFor.EndOfFrame;
            }
            GoOn(self, self.mCurrentQuest!, hasSeenStory: true);
        }

        private static void GoOn(SceneBattle self, QuestParam quest, bool hasSeenStory)
        {
            if (quest.IsScenario)
            {
                ProgressWindow.Close();
                self.GotoState<State_ExitQuest>();
                return;
            }
            GameUtility.SetNeverSleep();

            if (hasSeenStory && self.mIsFirstPlay) ProgressWindow.OpenQuestLoadScreen(null, null); // and needs no title
            else ProgressWindow.OpenQuestLoadScreen(quest);
            self.GotoState<State_InitUI>();
        }
    }

    /// <summary>Loads the display; its loader goes on from here.</summary>
    private class State_InitUI : State<SceneBattle>
    {
        private bool mLoaded;

        public override void Update(SceneBattle self)
        {
            if (mLoaded) return;
            mLoaded = true;
            self.StartTask(self.IsPlayingGvGQuest && !GlobalVars.GvGBattleReplay ? self.LoadUIGvGAsync() : self.LoadUIAsync());
        }
    }

    private class State_QuestStartV2 : State<SceneBattle>
    {
        private bool is_call_map_start;

        public override void Update(SceneBattle self)
        {
            if (is_call_map_start) return;
            is_call_map_start = true;
            self.GotoMapStart();
        }
    }
}
