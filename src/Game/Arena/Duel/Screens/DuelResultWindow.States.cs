/*
 * Holds the states that the window's state machine runs, one for each step of the result and an
 * idle one between them. Activated picks the state, the window's Update drives it, and a tap
 * reaches it as Command. Points and rank finish through End, which goes idle and fires the step's
 * pin, while the reward state fires its pin and stays. They share the static DuelResultData and
 * the window's animators, but keep their own timers.
 */
namespace VIDA;

// The steps. A tap hurries the motion of one, and ends it when there is none.
public partial class DuelResultWindow
{
    /// <summary>
    /// True means the tap was spent on throwing a running motion to its end; false means nothing
    /// was playing, so the caller may finish the step.
    /// </summary>
    private bool SkipsMotion()
    {
        if (!mAnimator.IsPlaying()) return false;
        mAnimator.SkipToEnd();
        return true;
    }

    private void End(int pin)
    {
        // Idle comes before the pin: if the graph begins the next step during Fire, going idle
        // afterwards would throw that step away.
        mStateMachine.GotoState<State_Idle>();
        Fire(pin);
    }

    private sealed class State_Idle : State<DuelResultWindow>;

    private sealed class State_DisplayPoint : State<DuelResultWindow>
    {
        public override void Command(DuelResultWindow self, string cmd)
        {
            if (!self.SkipsMotion()) self.End(PIN_OUT_POINTS_SHOWN);
        }
    }

    /// <summary>Counts a better rank up to where the player stands now.</summary>
    private sealed class State_Rankup : State<DuelResultWindow>
    {
        private float elapsed_time, delay_time_rankup_txt, delay_time_rankup_eff;
        private bool is_rankup;

        public override void Begin(DuelResultWindow self)
        {
            is_rankup = IsRankUp;
            // With either animator missing there is nothing to play, so the step ends at once.
            if (!self.mAnimator || !self.mRankupValueAnimator) self.End(PIN_OUT_RANK_SHOWN);
        }

        public override void Update(DuelResultWindow self)
        {
            // The tests stop at the first that holds, so the text delay grows only once the
            // window's own motion has ended.
            if (!is_rankup || self.mAnimator.IsPlaying() || (delay_time_rankup_txt += Clock.Delta) < self.RANKUP_TEXT_DELAY) return;
            elapsed_time += Clock.Delta;
            // With a RANKUP_TIME of 2 and 0.5 elapsed the part is 0.25, so a climb from 50 to 30
            // shows 45. A time of zero gives 1 and is never divided by.
            float part = elapsed_time >= self.RANKUP_TIME ? 1 : elapsed_time / self.RANKUP_TIME;
            GameUtility.SetText(self.mRanking, (int)float.Lerp(DuelResultData!.BeforeRank, DuelResultData.AfterRank, part));
            if (part < 1) return;
            self.mRankupValueAnimator!.GameObject.SetActive(true);
            // This second delay starts only when the count has reached the final rank.
            if ((delay_time_rankup_eff += Clock.Delta) < self.RANKUP_EFFECT_DELAY) return;
            self.mAnimator!.SetBool(ANIM_PARAM_RANK_UP, true);
            if (!self.mRankupValueAnimator.IsPlaying()) GameUtility.SetGameObjectActive(self.mRankingUpEffect, true);
        }

        public override void Command(DuelResultWindow self, string cmd)
        {
            // The count is held to be running until the effect is active. Without an effect object
            // it is false, and a tap then ends the step once no motion plays.
            bool isCounting = is_rankup && self.mRankingUpEffect && !self.mRankingUpEffect!.Active;
            if (!self.SkipsMotion() && !isCounting)
            {
                GameUtility.SetGameObjectActive(self.mRankingUpEffect, false);
                self.End(PIN_OUT_RANK_SHOWN);
            }
            else if (isCounting)
            {
                (elapsed_time, delay_time_rankup_txt, delay_time_rankup_eff) = (self.RANKUP_TIME, self.RANKUP_TEXT_DELAY, self.RANKUP_EFFECT_DELAY);
                // All three timers now stand at their limits, so the Update below can show the
                // final rank and pass both delays in this call. The value animator is skipped
                // first because the effect waits for it to stop.
                self.mRankupValueAnimator.SkipToEnd();
                Update(self);
            }
        }
    }

    /// <summary>The rewards come one after another, and then the way out.</summary>
    private sealed class State_Reward : State<DuelResultWindow>
    {
        private float delay_time_icon, delay_time_close;
        private int disp_cnt;

        public override void Update(DuelResultWindow self)
        {
            // With no rewards this holds from the first frame, and only the delay of the close
            // button remains.
            if (disp_cnt == self.mCreatedRewardIcons.Count)
            {
                if ((delay_time_close += Clock.Delta) >= self.CLOSE_BTN_DISP_DELAY) GameUtility.SetGameObjectActive(self.mCloseButton, true);
            }
            else if ((delay_time_icon += Clock.Delta) >= self.REWARD_ICON_DISP_DELAY)
            {
                delay_time_icon = 0;
                self.mCreatedRewardIcons[disp_cnt++].SetActive(true);
            }
        }

        public override void Command(DuelResultWindow self, string cmd)
        {
            // The state is not left, so icons and the close button still appear after the tap.
            if (!self.SkipsMotion()) self.Fire(PIN_OUT_REWARDS_SHOWN);
        }
    }
}
