using System.Collections;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>Leaves the scene once the server knows how the battle ended. Menus then open where the player was.</summary>
    private sealed class State_ExitQuest : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            if (!self.mQuestResultSent && !GameManager.Instance.AudienceMode) self.SubmitResult();
            self.mPauseReqCount = 0;
            TimeManager.SetTimeScale(TimeManager.TimeScaleGroups.Game, 1);
            self.StartTask(ExitAsync(self));
        }

        private static IEnumerator ExitAsync(SceneBattle self)
        {
            if (Hub.AudienceMode) Hub.DestroyAudienceManager();
            else while (!self.mQuestResultSent) yield return null;
            self.CleanUpMultiPlay();
            if (self.Core.IsMultiPlay)
            {
                GameUtility.SetDefaultSleepSetting();
                self.ExitScene();
                yield break;
            }
            var (hub, quest) = (GameManager.Instance, self.mCurrentQuest!);
            if (self.IsPlayLastDemo)
            {
                yield return EventScript.Play(quest.event_clear!, ClearStage(self));
                GameUtility.FadeOut(0);
            }
            RememberPlace(self, quest);
            if (quest.IsAutoRepeatQuestFlag && hub.Player.IsAutoRepeatQuestMeasuring && self.Core.ContinueCount == 0 &&
                self.Core.GetQuestResult() == BattleCore.QuestResult.Lose)
            {
                UIUtility.SystemMessage(LocalizedText.Get("sys.AUTO_REPEAT_QUEST_CAUTION_FAILED_QUEST_LOSE"), _ =>
                {
                    hub.Player.AutoRepeatQuestProgress.Reset();
                    self.ExitScene();
                });
                yield break;
            }
            self.ExitScene();
        }

        /// <summary>Field and display go in the dark, to make room for the story.</summary>
        private static IEnumerator ClearStage(SceneBattle self)
        {
            self.m_UpdateCamera = false;
            GameUtility.FadeOut(1);
            while (GameUtility.IsScreenFading) yield return null;
            GameUtility.DestroyGameObject(self.mTacticsSceneRoot);
            self.DestroyUI(false);
        }

        private static void RememberPlace(SceneBattle self, QuestParam quest)
        {
            if (quest.IsStory) PlayerPrefsUtility.SetString(PlayerPrefsUtility.LAST_SELECTED_STORY_QUEST_ID, quest.iname, true);
            if (quest.IsStory && self.mStartQuestState != QuestStates.Cleared) FlowNode_SelectLatestChapter.SelectLatestChapter();
            else if (quest.IsTower)
            {
                GlobalVars.SelectedSection.Set("");
                GlobalVars.SelectedChapter.Set("");
                GlobalVars.SelectedQuestID = quest.iname;
            }
            else if (GameManager.Instance.mAreas.Find(area => area.iname == quest.ChapterID) is { } chapter)
            {
                GlobalVars.SelectedSection.Set(chapter.section);
                GlobalVars.SelectedChapter.Set(chapter.iname);
                if (chapter.sectionParam is { } section) GlobalVars.SelectedStoryPart.Set(section.storyPart);
            }
            else FlowNode_SelectLatestChapter.SelectLatestChapter();
        }
    }
}
