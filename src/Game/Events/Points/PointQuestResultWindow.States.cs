/*
 * Plays the result window from its opening to its final view. State_StartWait holds until the
 * window reports that it is open, State_MissonAnim reveals the prepared rows, State_PointAnim
 * counts up the sums, and State_AnimEnd sets the finished view and offers the buttons. A skip
 * command moves on by one stage: the first ends the rows, the next ends the counting.
 * State_AnimEnd therefore has to restore everything that a skipped step would have shown.
 */
namespace VIDA;

// The groups come one after another, then both sums count up, each with its badge if it is a new best.
public partial class PointQuestResultWindow
{
    private sealed class State_StartWait : State<PointQuestResultWindow>
    {
        public override void Update(PointQuestResultWindow self)
        {
            if (self.mIsInitAnimEnd) self.mStateMachine!.GotoState<State_MissonAnim>();
        }
    }

    private sealed class State_MissonAnim : State<PointQuestResultWindow>
    {
        public const string SKIP = "skip";

        private int now_index;
        private float interval_time;

        public override void Begin(PointQuestResultWindow self) => self.SRSound.OrNull()?.Enabled = false;

        /// <summary>
        /// Runs on leaving by either way, through the last row or through a skip, so the scroll
        /// sound does not stay off.
        /// </summary>
        public override void End(PointQuestResultWindow self) => self.SRSound.OrNull()?.Enabled = true;

        public override void Update(PointQuestResultWindow self)
        {
            // Unscaled time keeps the rows coming when the game's time is slowed or stopped. At
            // 0.1 seconds, three rows appear at about 0.1, 0.2 and 0.3, and the sums begin at
            // about 0.4.
            if ((interval_time += Clock.UnscaledDelta) < self.MissionItemAnimInterval) return;
            interval_time = 0;
            // Tested before the index is used, so an empty list goes straight on to the sums after
            // one interval.
            if (now_index == self.mListItem.Count)
            {
                self.mStateMachine!.GotoState<State_PointAnim>();
                return;
            }
            self.mListItem[now_index++].StartAnim();
            SetScrollRect(self);
        }

        public override void Command(PointQuestResultWindow self, string cmd)
        {
            // Covers rows that are already sliding in as well as those still hidden, and jumps
            // them to their end state without sound.
            self.mListItem.ForEach(static row => row.ForceEndAnim());
            SetScrollRect(self);
            self.mStateMachine!.GotoState<State_PointAnim>();
        }

        /// <summary>The newest row is in view.</summary>
        private static void SetScrollRect(PointQuestResultWindow self) => self.DetailScrollRect.OrNull()?.VerticalPosition = 0;
    }

    private sealed class State_PointAnim : State<PointQuestResultWindow>
    {
        private AnimState state;
        /// <summary>
        /// Shared by both counts, which is why CountUp sets it back to zero when one is over.
        /// </summary>
        private float now_count_up_time;

        private enum AnimState
        {
            POINT_OBJ_INTO,
            POINT_COUNTUP,
            HIGH_SCORE_START_ANIM,
            CUMULATIVE_OBJ_INTO,
            CUMULATIVE_COUNTUP,
            CUMULATIVE_HIGH_SOCRE_START_ANIM,
            ANIM_END,
        }

        public override void Begin(PointQuestResultWindow self)
        {
            // The label starts from the sum before this battle. Without a result the state skips
            // to ANIM_END, so the later steps may rely on one being there.
            if (self.mResultData is { } result) GameUtility.SetText(self.CumulativePoint, result.total_before);
            else state = AnimState.ANIM_END;
        }

        public override void Update(PointQuestResultWindow self)
        {
            var result = self.mResultData;
            switch (state)
            {
                case AnimState.POINT_OBJ_INTO:
                    CheckAnimEnd(self.QuestPointObj, self.PointIntoEndState, AnimState.POINT_COUNTUP);
                    break;
                // The guard does the work: CountUp advances the label in every update, and the
                // body runs once, when the count is over.
                case AnimState.POINT_COUNTUP when CountUp(self, self.QuestPoint, 0, result!.this_time):
                    GameUtility.SetText(self.QuestHighScorePoint, LocalizedText.Get("sys.POINTS_BEST", result.best));
                    state = result.is_best_updated == 1 ? AnimState.HIGH_SCORE_START_ANIM : AnimState.CUMULATIVE_OBJ_INTO;
                    break;
                case AnimState.HIGH_SCORE_START_ANIM:
                    CheckAnimEnd(self.QuestHighScoreBadge, self.HighScoreEndState, AnimState.CUMULATIVE_OBJ_INTO);
                    break;
                case AnimState.CUMULATIVE_OBJ_INTO:
                    CheckAnimEnd(self.CumulativePointObj, self.CumulativeIntoEndState, AnimState.CUMULATIVE_COUNTUP);
                    break;
                // A sum that has not grown is not counted. The label then keeps total_before until
                // State_AnimEnd writes the final total.
                case AnimState.CUMULATIVE_COUNTUP when result!.total <= result.total_before || CountUp(self, self.CumulativePoint, result.total_before, result.total):
                    state = result.is_event_best_updated == 1 ? AnimState.CUMULATIVE_HIGH_SOCRE_START_ANIM : AnimState.ANIM_END;
                    break;
                case AnimState.CUMULATIVE_HIGH_SOCRE_START_ANIM:
                    CheckAnimEnd(self.CumulativeHighScoreBadge, self.CumulativeHighScoreEndState, AnimState.ANIM_END);
                    break;
                case AnimState.ANIM_END:
                    self.mStateMachine!.GotoState<State_AnimEnd>();
                    break;
            }
        }

        public override void Command(PointQuestResultWindow self, string cmd) => self.mStateMachine!.GotoState<State_AnimEnd>();

        /// <summary>Shows a part, and goes on once it has come to rest.</summary>
        private void CheckAnimEnd(GameObject? part, string end, AnimState next)
        {
            GameUtility.SetGameObjectActive(part, true);
            // Moves on at once if no end state is named or the part has no animator with clips, as
            // waiting would never end. Otherwise this is asked again in every update.
            if (end == "" || part.OrNull()?.Get<Animator>() is not { ClipCount: > 0 } animator || animator.State().Is(end)) state = next;
        }

        private bool CountUp(PointQuestResultWindow self, Label? label, int from, int to)
        {
            now_count_up_time += Clock.UnscaledDelta;
            bool isOver = now_count_up_time >= self.CountUpTime;
            // From 500 to 800 in 0.8 seconds, the label reads about 575 after 0.2. The end writes
            // the exact target, and a duration of zero gets there without dividing.
            GameUtility.SetText(label, isOver ? to : (int)float.Lerp(from, to, now_count_up_time / self.CountUpTime));
            if (isOver) now_count_up_time = 0;
            return isOver;
        }
    }

    private sealed class State_AnimEnd : State<PointQuestResultWindow>
    {
        public override void Begin(PointQuestResultWindow self)
        {
            // After a skip these parts may never have been shown.
            GameUtility.SetGameObjectActive(self.QuestPointObj, true);
            GameUtility.SetGameObjectActive(self.CumulativePointObj, true);
            // Writes the final sums and sets both badges. Without a result the blank values from
            // InitialSetUp remain.
            if (self.mResultData is { } result) self.ShowPoints(result);
            GameUtility.SetGameObjectActive(self.SkipButton, false);
            GameUtility.SetGameObjectActive(self.WindowCloseButton, true);
            // Runs done with skip tickets do not offer the way to the quest's missions.
            GameUtility.SetGameObjectActive(self.PointQuestMissionWindowButton, !self.mIsUseSkipTicket);
        }
    }
}
