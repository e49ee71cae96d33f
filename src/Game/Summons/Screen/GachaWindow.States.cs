namespace VIDA;

// Under the tab of the everyday summon, its featured units take turns: each job shows its attack, then the next comes.
public partial class GachaWindow
{
    public float WaitTimeNextAction = 1, mWaitSecondsChangeUnitJob = 5, ChangeUnitWaitEffectTime = 1, ChangeJobWaitEffectTime = 1;

    private void RefreshGachaState()
    {
        if (HasPreviews) mState?.GotoState<State_WaitActionAnimation>();
    }

    private sealed class State_Init : State<GachaWindow>
    {
        public override void Update(GachaWindow self)
        {
            if (!self.mLoadGachaTabSprites || self.mLoadingBackGrounds > 0) return;
            self.SetupTabList();
            self.RefreshTabList();
            var open = self.mTabList.FindAll(static tab => tab.Button.Interactable);
            if ((open.Find(self.IsAdvertised) ?? open.FirstOrDefault()) is { } first) self.TabChange(first);
            GlobalVars.SelectedGachaTableId = null;
            (self.Initialized, self.Clicked) = (true, false);
            self.mState!.GotoState<State_CheckInitState>();
        }
    }

    private sealed class State_CheckInitState : State<GachaWindow>
    {
        public override void Update(GachaWindow self)
        {
            if (self.IsRefreshingGachaBG) return;
            self.RefreshTabActive(true);
            if (self.mTabList.ElementAtOrDefault(self.mCurrentTabIndex) is { } open) BringIntoSight(open.Button);
            self.RefreshTabEnable(true);
            self.ChangeUnit = self.ChangeJob = false;
            if (self.IsGachaPending()) self.mState!.GotoState<State_ToGachaResult>();
            else if (self.HasPreviews) self.mState!.GotoState<State_WaitActionAnimation>();
            else self.mState!.GotoState<State_PauseState>();
        }
    }

    private abstract class State_Waiting : State<GachaWindow>
    {
        private float waited;

        protected abstract float Seconds { get; }

        public override void Update(GachaWindow self)
        {
            if ((waited += Clock.Delta) >= Seconds) Done(self.mState!);
        }

        protected abstract void Done(StateMachine<GachaWindow> machine);
    }

    private sealed class State_WaitActionAnimation : State_Waiting
    {
        protected override float Seconds => self.WaitTimeNextAction;

        public override void Begin(GachaWindow self)
        {
            if (!self.mCurrentPreview) DebugUtility.LogError("mCurrentPreviewがNullです");
        }

        protected override void Done(StateMachine<GachaWindow> machine)
        {
            if (!self.mCurrentPreview) return;
            self.mCurrentPreview!.PlayAction = true;
            machine.GotoState<State_WaitPreviewUnit>();
        }
    }

    private sealed class State_WaitPreviewUnit : State_Waiting
    {
        protected override float Seconds => self.mWaitSecondsChangeUnitJob;

        protected override void Done(StateMachine<GachaWindow> machine) => machine.GotoState<State_CheckPreviewState>();
    }

    private sealed class State_CheckPreviewState : State<GachaWindow>
    {
        public override void Begin(GachaWindow self)
        {
            self.ChangeUnit = !self.SelectJob();
            if (self.ChangeUnit) self.ChangePreviewUnit();
            self.mState!.GotoState<State_RefreshPreview>();
        }
    }

    private sealed class State_RefreshPreview : State_Waiting
    {
        protected override float Seconds => self.ChangeUnit ? self.ChangeUnitWaitEffectTime : self.ChangeJobWaitEffectTime;

        public override void Begin(GachaWindow self) => self.PlayChangeEffect();

        protected override void Done(StateMachine<GachaWindow> machine)
        {
            self.RebuildPreview();
            machine.GotoState<State_WaitActionAnimation>();
        }
    }

    private sealed class State_ToGachaResult : State<GachaWindow>
    {
        public override void Begin(GachaWindow self)
        {
            self.Fire(PIN_OT_TO_RESULT);
            self.mState!.GotoState<State_PauseState>();
        }
    }

    private sealed class State_PauseState : State<GachaWindow>;
}
