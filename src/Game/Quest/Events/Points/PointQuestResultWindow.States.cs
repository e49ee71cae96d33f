/*
 * Runs the result window's show as three states, entered in order and none twice: State_MissonAnim
 * reveals the hidden groups, State_PointAnim counts, State_AnimEnd writes the final figures and
 * swaps the buttons. They work on the window's own mListItem, mResultData and widgets, and move on
 * through mStateMachine. A command hurries the first two, so two skips lead from the start to the
 * end.
 */
namespace VIDA;

// The groups come one after another, then both sums count up, each with its badge if it is a new best.
public partial class PointQuestResultWindow
{
    private sealed class State_MissonAnim : State<PointQuestResultWindow>
    {
        public const string SKIP = "skip";

        private int now_index;
        private float interval_time;

        public override void Update(PointQuestResultWindow self)
        {
            // Unscaled time keeps this going whatever the game's time scale. An interval also
            // passes before the first group and after the last: 3 groups at 0.1 s take about 0.4
            // s.
            if ((interval_time += Clock.UnscaledDelta) < self.MissionItemAnimInterval) return;
            interval_time = 0;
            if (now_index < self.mListItem.Count) Show(self, now_index++);
            else self.mStateMachine!.GotoState<State_PointAnim>();
        }

        public override void Command(PointQuestResultWindow self, string cmd)
        {
            while (now_index < self.mListItem.Count) Show(self, now_index++);
            self.mStateMachine!.GotoState<State_PointAnim>();
        }

        private static void Show(PointQuestResultWindow self, int index)
        {
            self.mListItem[index].GameObject.SetActive(true);
            // Scrolls to the end so that the newest group is in view.
            self.DetailScrollRect!.VerticalPosition = 0;
        }
    }

    private sealed class State_PointAnim : State<PointQuestResultWindow>
    {
        private AnimState state;
        private float now_count_up_time;

        private enum AnimState { POINT_COUNTUP, CUMULATIVE_COUNTUP }

        public override void Begin(PointQuestResultWindow self)
        {
            // Update relies on a result being there, so without one the count is passed over.
            if (self.mResultData is { } result) GameUtility.SetText(self.CumulativePoint, Written.Number(result.total_before));
            else self.mStateMachine!.GotoState<State_AnimEnd>();
        }

        public override void Update(PointQuestResultWindow self)
        {
            var result = self.mResultData!;
            now_count_up_time += Clock.UnscaledDelta;
            // Share of the count done, held at 1. After 0.2 s of 0.8 it is 0.25, so 400 points
            // read 100; a time of 0 finishes at once without dividing.
            float part = self.CountUpTime > 0 ? Math.Min(1, now_count_up_time / self.CountUpTime) : 1;
            if (state == AnimState.POINT_COUNTUP)
            {
                GameUtility.SetText(self.QuestPoint, Written.Number((int)float.Lerp(0, result.this_time, part)));
                if (part < 1) return;
                GameUtility.SetGameObjectActive(self.QuestHighScoreBadge, result.is_best_updated != 0);
                (state, now_count_up_time) = (AnimState.CUMULATIVE_COUNTUP, 0);
            }
            else
            {
                GameUtility.SetText(self.CumulativePoint, Written.Number((int)float.Lerp(result.total_before, result.total, part)));
                if (part >= 1) self.mStateMachine!.GotoState<State_AnimEnd>();
            }
        }

        public override void Command(PointQuestResultWindow self, string cmd) => self.mStateMachine!.GotoState<State_AnimEnd>();
    }

    private sealed class State_AnimEnd : State<PointQuestResultWindow>
    {
        /// <summary>
        /// A skip may come in the middle of a count, so the figures and badges are written here in
        /// full, whatever was shown before. Without a result only the buttons change.
        /// </summary>
        public override void Begin(PointQuestResultWindow self)
        {
            if (self.mResultData is { } result)
            {
                GameUtility.SetText(self.QuestPoint, Written.Number(result.this_time));
                GameUtility.SetText(self.CumulativePoint, Written.Number(result.total));
                GameUtility.SetText(self.QuestHighScorePoint, LocalizedText.Get("sys.POINTS_BEST", result.best));
                if (!self.mIsUseSkipTicket) GameUtility.SetText(self.CumulativeHighScorePoint, LocalizedText.Get("sys.POINTS_BEST_ROUND", result.event_best));
                GameUtility.SetGameObjectActive(self.QuestHighScoreBadge, result.is_best_updated != 0);
                GameUtility.SetGameObjectActive(self.CumulativeHighScoreBadge, result.is_event_best_updated != 0);
            }
            GameUtility.SetGameObjectActive(self.SkipButton, false);
            GameUtility.SetGameObjectActive(self.WindowCloseButton, true);
            GameUtility.SetGameObjectActive(self.PointQuestMissionWindowButton, !self.mIsUseSkipTicket);
        }
    }
}
