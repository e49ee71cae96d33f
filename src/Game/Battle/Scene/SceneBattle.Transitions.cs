namespace VIDA;

// How the scene goes from one state to the next.
public partial class SceneBattle
{
    /// <summary>The screens are busy with an animation: those who wait for the signal stay where they are.</summary>
    internal bool mUISignal;
    internal bool mIsWaitingForBattleSignal;

    public bool UISignal { get => mUISignal; set => mUISignal = value; }

    /// <summary>The name of the state, for whoever wonders why nothing happens.</summary>
    public string StateName => mState?.StateName ?? "";

    /// <summary>Logs the record that was played back and goes on with the next one.</summary>
    public void RemoveLog()
    {
        if (Core.Logs.Num > 0) DebugUtility.Log($"RemoveLog(): {Core.Logs.Peek?.GetType().Name}");
        Core.Logs.RemoveLog();
    }

    private void GotoState<T>() where T : State<SceneBattle>, new() => mState!.GotoState<T>();

    private void GotoState_WaitSignal<T>() where T : State<SceneBattle>, new() => GotoState<State_WaitSignal<T>>();

    private bool IsInState<T>() where T : State<SceneBattle> => mState!.IsInState<T>();

    private static T? InstantiateSafe<T>(EngineObject template) where T : EngineObject => (T?)Objects.Copy(template).OrNull();

    private class State_WaitSignal<T> : State<SceneBattle> where T : State<SceneBattle>, new()
    {
        public override void Begin(SceneBattle self)
        {
            self.mIsWaitingForBattleSignal = true;
            Update(self);
        }

        public override void Update(SceneBattle self)
        {
            if (self.mUISignal) return;
            self.mIsWaitingForBattleSignal = false;
            self.GotoState<T>();
        }
    }

    private class State_WaitFade<T> : State<SceneBattle> where T : State<SceneBattle>, new()
    {
        public override void Begin(SceneBattle self) => Update(self);

        public override void Update(SceneBattle self)
        {
            if (!GameUtility.IsScreenFading) self.GotoState<T>();
        }
    }

    /// <summary>Leaves time to read who stands there now.</summary>
    private class State_MeetNewShape : State<SceneBattle>
    {
        private float mRest = 0.8f;

        public override void Update(SceneBattle self)
        {
            mRest -= Clock.Delta;
            if (mRest <= 0) self.GotoState<State_WaitGC<State_WaitForLog>>();
        }
    }

    /// <summary>Waits for one frame.</summary>
    private class State_WaitGC<T> : State<SceneBattle> where T : State<SceneBattle>, new()
    {
        public override void Update(SceneBattle self) => self.GotoState<T>();
    }
}
