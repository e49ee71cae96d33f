namespace VIDA;

// The order of things. A tap jumps to the end of the counting.
public partial class UnitShardGauge
{
    private ShardFill Fill => fills[fillIndex];

    private void Go<T>() where T : State<UnitShardGauge>, new() => mState!.GotoState<T>();

    private bool TakeTap()
    {
        (bool tapped, mClicked) = (mClicked, false);
        return tapped;
    }

    private bool IsIn(string state) => GameUtility.CompareAnimatorStateName(this, state);

    /// <param name="time">The seconds since this run of the gauge began.</param>
    private void AnimationShard(float time)
    {
        int before = shown;
        ShowCount(Fill, float.Lerp(Fill.From, Fill.To, Math.Min(time / ShardAnimSpan, 1)));
        if (shown != before) MySound.Instance.PlaySEOneShot(GaugeUpAnimSoundList.FirstOrDefault() ?? DefaultGaugeUpAnimSoundList[0]);
    }

    /// <summary>Shows where all shards together lead.</summary>
    private void RefreshAddGauge()
    {
        fillIndex = fills.Count - 1;
        ShowCount(Fill, Fill.To);
    }

    /// <summary>Lights every star on the way to this run's end.</summary>
    private void RefreshAddStar()
    {
        NowAwakeLv = Fill.Reached;
        LightStars();
    }

    /// <summary>All shards are counted: names the last job that they open, if any, and leaves.</summary>
    private void Conclude()
    {
        if (lockedJobs.TakeWhile(set => set.lock_awakelv <= NowAwakeLv).LastOrDefault() is not { } opened)
        {
            Go<State_EndShardGaugeBarAnimation>();
            return;
        }
        RefreshJobWindow(Hub.MasterParam.GetJobParam(opened.job).name);
        Go<State_StartJobOpenAnimation>();
    }

    private void RefreshJobWindow(string job)
    {
        GameUtility.SetText(JobName, job);
        GameUtility.SetText(JobComment, LocalizedText.Get(GachaShardAwakeText, job));
    }

    /// <summary>A step that takes its time unless the player is in a hurry.</summary>
    private abstract class State_Step : State<UnitShardGauge>
    {
        protected float Waited { get; private set; }

        protected abstract bool IsOver { get; }

        public override void Update(UnitShardGauge self)
        {
            Waited += Clock.Delta;
            if (self.TakeTap()) Hurry();
            else if (IsOver) Next();
        }

        protected virtual void Hurry() => self.Go<State_GaugeSkip>();

        protected abstract void Next();
    }

    private sealed class State_WaitGaugeActionStarted : State_Step
    {
        protected override bool IsOver => Waited > self.WaitGaugeActionStarted;

        protected override void Next() => self.Go<State_AddingGauge>();
    }

    private sealed class State_AddingGauge : State_Step
    {
        protected override bool IsOver => self.shown >= self.Fill.To;

        public override void Begin(UnitShardGauge self) => self.ShowCount(self.Fill, self.Fill.From);

        public override void Update(UnitShardGauge self)
        {
            self.AnimationShard(Waited);
            base.Update(self);
        }

        protected override void Next() => self.Go<State_WaitGaugeActioned>();
    }

    private sealed class State_WaitGaugeActioned : State_Step
    {
        protected override bool IsOver => Waited > self.WaitGaugeActioned;

        protected override void Next()
        {
            if (self.Fill.IsFull && !self.mNotUnlockUnit) self.Go<State_AddingRebirthStar>();
            else self.Go<State_CheckRemainPiece>();
        }
    }

    private sealed class State_AddingRebirthStar : State_Step
    {
        private Animator? rebirth_star;

        protected override bool IsOver => Waited > self.WaitRebirthStarActioned && !GameUtility.IsAnimatorRunning(rebirth_star);

        public override void Begin(UnitShardGauge self)
        {
            self.RefreshAddStar();
            rebirth_star = self.GroupOf(self.Fill.Level)?.Get<Animator>();
            rebirth_star.OrNull()?.SetInt("new", self.Fill.Level % StarsInGroup + 1);
        }

        public override void End(UnitShardGauge self)
        {
            rebirth_star.OrNull()?.SetInt("new", 0);
            rebirth_star.OrNull()?.SetTrigger(TRIGGER_SHARDGAUGE_CLOSE);
        }

        protected override void Next() => self.Go<State_ShowRebirthText>();
    }

    private sealed class State_ShowRebirthText : State_Step
    {
        protected override bool IsOver =>
            Waited > self.WaitRebirthTextActioned && !GameUtility.IsAnimatorRunning(self.Rebirthtext_root.OrNull()?.Transform.Find("Rebirth_txtanim"));

        public override void Begin(UnitShardGauge self) => GameUtility.SetGameObjectActive(self.Rebirthtext_root, true);

        public override void End(UnitShardGauge self) => GameUtility.SetGameObjectActive(self.Rebirthtext_root, false);

        protected override void Next() => self.Go<State_CheckRemainPiece>();
    }

    private sealed class State_CheckRemainPiece : State<UnitShardGauge>
    {
        public override void Begin(UnitShardGauge self)
        {
            if (self.fillIndex + 1 == self.fills.Count)
            {
                self.Conclude();
                return;
            }
            self.fillIndex++;
            self.Go<State_AddingGauge>();
        }
    }

    private sealed class State_GaugeSkip : State<UnitShardGauge>
    {
        public override void Begin(UnitShardGauge self)
        {
            self.RefreshAddGauge();
            if (!self.mNotUnlockUnit) self.RefreshAddStar();
            self.Conclude();
        }
    }

    /// <summary>The job stays until the player has seen it.</summary>
    private sealed class State_StartJobOpenAnimation : State<UnitShardGauge>
    {
        public override void Begin(UnitShardGauge self) => GameUtility.SetAnimatorTrigger(self, TRIGGER_JOBOPEN_START);

        public override void Update(UnitShardGauge self)
        {
            if (!self.IsIn("UnitShard_gauge_jobopen_start") && !self.IsIn("UnitShard_gauge_jobopen_loop") || !self.TakeTap()) return;
            GameUtility.SetAnimatorTrigger(self, TRIGGER_JOBOPEN_END);
            self.Go<State_CheckJobOpen>();
        }
    }

    private sealed class State_CheckJobOpen : State<UnitShardGauge>
    {
        public override void Update(UnitShardGauge self)
        {
            if (self.IsIn("UnitShard_gauge_jobopen_end") && !GameUtility.IsAnimatorRunning(self)) self.Go<State_CloseJobOpenAnimation>();
        }
    }

    private class State_EndShardGaugeBarAnimation : State_Step
    {
        protected virtual string Trigger => TRIGGER_SHARDGAUGE_CLOSE;

        protected override bool IsOver => self.IsIn("closed");

        public override void Begin(UnitShardGauge self) => GameUtility.SetAnimatorTrigger(self, Trigger);

        protected override void Hurry() => Next();

        protected override void Next() => self.Go<State_EndUnitShard>();
    }

    private sealed class State_CloseJobOpenAnimation : State_EndShardGaugeBarAnimation
    {
        protected override string Trigger => TRIGGER_JOBOPEN_CLOSE;
    }

    /// <summary>The unit can't awaken any further.</summary>
    private sealed class State_WaitEndUnitShard : State_Step
    {
        private const float Seconds = 2;

        protected override bool IsOver => Waited > Seconds;

        protected override void Hurry() => Next();

        protected override void Next() => self.Go<State_EndUnitShard>();
    }

    private sealed class State_EndUnitShard : State<UnitShardGauge>
    {
        public override void Begin(UnitShardGauge self) => self.IsRunningAnimator = false;
    }
}
