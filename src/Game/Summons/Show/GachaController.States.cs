/*
 * Drives the show as a chain of states, each of which picks the next with Go. The first result
 * gets all the cuts, later ones in the Rare flow only the last cut, and State_EnableDropMaterial
 * then opens the panel. From there the Rare flow goes through the gauge or a tap, and perhaps the
 * unit of a card, to State_DisableDropMaterial, which moves DropCurrent on and loops back or ends.
 * The other flows leave at State_EnableDropMaterial for the pages of tiles. Both come together
 * again in State_EndSetting.
 */
namespace VIDA;

// From the first cut to the end, one result after the other.
public partial class GachaController
{
    private static readonly string[] ShowVariables = ["GACHA_TYPE", "SEQ_FIRST", "SEQ_SECOND", "SEQ_THIRD", "GACHA_INPUT", "GACHA_ANIMATION_END", "GACHA_CIRCLE_SET"];

    private void Go<T>() where T : State<GachaController>, new() => mState!.GotoState<T>();

    /// <summary>A tap while the panel still moves is lost, so that nobody taps a new unit away unseen.</summary>
    private bool TakeTapAtRest() => TakeTap() && !GameUtility.IsAnimatorRunning(OpenMaterial);

    /// <summary>Only in these states a tap counts.</summary>
    private abstract class State_Listening : State<GachaController>;

    private sealed class State_WaitStartupAnimation : State_Listening
    {
        /// <summary>
        /// Loading runs beside the state as a task, and Update does nothing until IsSetupedCut
        /// reports that the first cut is up.
        /// </summary>
        public override void Begin(GachaController self) => self.StartTask(self.LoadAnimationMaterial());

        public override void Update(GachaController self)
        {
            if (!self.IsSetupedCut) return;
            // The tap comes first, so it skips one stage and doesn't end the show of the cuts;
            // even after the last cut has stopped, the panel opens only on a later update.
            if (self.TakeTap()) self.SkipAnimationState();
            else if (!self.IsStartupAnimationEnd) self.UpdateAnimationState();
            else self.Go<State_EnableDropMaterial>();
        }
    }

    /// <summary>
    /// Here one tap ends the cut and its pickup together, while in State_WaitStartupAnimation it
    /// skips a single stage. DropCurrent must already hold the new result, because Begin sets up
    /// the cut from it.
    /// </summary>
    private sealed class State_NextDropAnimation : State_Listening
    {
        public override void Begin(GachaController self) => self.SetNextDropAnimation();

        public override void Update(GachaController self)
        {
            if (self.TakeTap() || self.IsStartupAnimationEnd) self.Go<State_EnableDropMaterial>();
            else self.UpdateAnimationState();
        }
    }

    private sealed class State_EnableDropMaterial : State<GachaController>
    {
        public override void Begin(GachaController self)
        {
            // Hides the cut and the pickup and changes the background before the panel appears.
            self.EndStartupAnimation();
            Show(self.DropMaterial, true);
            if (self.mFlowType != GachaFlowType.Rare)
            {
                self.Go<State_InitDropThumbnail>();
                return;
            }
            var now = self.DropCurrent;
            self.OpenPanel(self.Rarity, now.IsShard, now.IsItem, now.IsConceptCard, now.Drop.isPickup);
            // Much the same test as in Reflesh, so the gauge has been set up for this result. A
            // unit the player hasn't got passes too, as IsFullyAwake is false without an owned
            // unit. This way needs no tap on the panel.
            if (self.OnShardEffect && now.PieceUnit is not null && !now.IsFullyAwake) self.Go<State_OpenDropMaterial>();
            else self.Go<State_WaitDropMaterial>();
        }
    }

    /// <summary>Shards show their gauge once the panel has come to rest.</summary>
    private sealed class State_OpenDropMaterial : State<GachaController>
    {
        public override void Update(GachaController self)
        {
            if (!GameUtility.IsAnimatorRunning(self.OpenMaterial)) self.Go<State_WaitGaugeAnimation>();
        }
    }

    private sealed class State_WaitDropMaterial : State_Listening
    {
        public override void Begin(GachaController self)
        {
            self.mClicked = false;
            self.PlayUnitVoice();
        }

        public override void Update(GachaController self)
        {
            if (self.TakeTapAtRest()) self.Go<State_CheckCardUnit>();
        }
    }

    /// <summary>A unit that came with a card has a panel of its own.</summary>
    private sealed class State_CheckCardUnit : State<GachaController>
    {
        public override void Begin(GachaController self)
        {
            if (self.DropCurrent.IsCardUnit) self.Go<State_CloseAnimDropMaterial>();
            else self.Go<State_DisableDropMaterial>();
        }
    }

    private sealed class State_CloseAnimDropMaterial : State<GachaController>
    {
        public override void Begin(GachaController self)
        {
            // OpenPanel never sets this flag back. It goes when ClosePanel switches the panel off,
            // so that step can't be left out before the next result.
            self.Panel.SetBool("cardunit", true);
            self.Panel.SetInt(RarityParameter, 0);
        }

        public override void Update(GachaController self)
        {
            if (GameUtility.IsAnimatorRunning(self.OpenMaterial)) return;
            self.Fire(PIN_OT_CARD_UNIT);
            self.Go<State_WaitCardAnim>();
        }
    }

    private sealed class State_WaitCardAnim : State_Listening
    {
        public override void Update(GachaController self)
        {
            // The tap is taken before the flag is looked at, so one that comes before the card's
            // unit has finished is used up and the player must tap again.
            if (!self.TakeTap() || !self.FinishedCardUnitAnimation) return;
            self.FinishedCardUnitAnimation = false;
            self.Go<State_ResetCardAnim>();
        }
    }

    private sealed class State_ResetCardAnim : State<GachaController>
    {
        public override void Begin(GachaController self) => self.ResetGetCardUnitAnim();

        public override void Update(GachaController self)
        {
            if (!self.NextGachaPhase) return;
            // Like FinishedCardUnitAnimation, it is cleared on use, so that the next card with a
            // unit waits for its own signal.
            self.NextGachaPhase = false;
            self.Go<State_DisableDropMaterial>();
        }
    }

    private sealed class State_DisableDropMaterial : State<GachaController>
    {
        public override void Begin(GachaController self)
        {
            // The panel closes before NextDrop, because Reflesh binds the next result to the same
            // panel and would change it in full view. The end can be tested only afterwards: with
            // ten results, index 9 becomes 10 and the show ends.
            self.ClosePanel();
            Show(self.DropMaterial, false);
            self.NextDrop();
            if (self.IsDropEnd) self.Go<State_EndSetting>();
            else self.Go<State_NextDropAnimation>();
        }
    }

    private sealed class State_WaitGaugeAnimation : State_Listening
    {
        private GachaUnitShard? unitshard;

        public override void Begin(GachaController self)
        {
            unitshard = self.Gauge;
            // IsReachingAwakelv also counts shards from earlier results of this summon, which
            // IsFullyAwake doesn't. If those already carry a unit from level 24 to a cap of 25,
            // there is nothing left to fill and the gauge is passed over.
            if (unitshard is null or { IsReachingAwakelv: true })
            {
                Finish();
                return;
            }
            Show(self.GaugeObject, true);
            // Restart sets IsRunningAnimator back to true; Update takes false as the sign that the
            // gauge is done.
            unitshard.Restart();
        }

        public override void Update(GachaController self)
        {
            // A tap is only handed on. The gauge decides what to do with it, and this state still
            // waits for the gauge to finish.
            if (self.TakeTap()) unitshard!.OnClicked();
            if (!unitshard!.IsRunningAnimator) Finish();
        }

        /// <summary>
        /// Also called from Begin when there is no gauge, hence the null-proof test. In the Rare
        /// flow the result's panel is still open and must be closed before moving on; on a page the
        /// tile stays and the next one follows.
        /// </summary>
        private void Finish()
        {
            Show(self.GaugeObject, false);
            if (self.mFlowType == GachaFlowType.Rare) self.Go<State_DisableDropMaterial>();
            else if (unitshard is { IsReachingUnlockUnit: true }) self.Go<State_OpenDropMaterialShard>();
            else self.NextThumbnail();
        }
    }

    /// <summary>
    /// Reached from NextThumbnail after the last tile, so the final page stays up until a tap.
    /// </summary>
    private sealed class State_WaitEndInput : State_Listening
    {
        public override void Update(GachaController self)
        {
            if (self.TakeTap()) self.Go<State_EndSetting>();
        }
    }

    private sealed class State_EndSetting : State<GachaController>
    {
        /// <summary>
        /// The variables, the jingle and the skip are dealt with before the finish event goes out,
        /// so whatever answers it finds the show's variables already cleared.
        /// </summary>
        public override void Begin(GachaController self)
        {
            foreach (string variable in ShowVariables) FlowNode_Variable.Set(variable, null);
            self.mJingleHandle?.Stop(SoundFadeSeconds);
            self.AllAnimSkip = false;
            FlowNode_TriggerLocalEvent.TriggerLocalEvent(self, FinishEvent);
        }
    }
}
