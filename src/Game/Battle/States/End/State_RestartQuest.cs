namespace VIDA;

public partial class SceneBattle
{
    /// <summary>Asks for the same quest anew, which loads the battle's scene again. The player leaves if it is refused.</summary>
    private sealed class State_RestartQuest : State<SceneBattle>
    {
        private bool mRequested;

        public override void Begin(SceneBattle self) => GameUtility.FadeOut(1);

        public override void Update(SceneBattle self)
        {
            if (GameUtility.IsScreenFading) return;
            if (mRequested)
            {
                if (!CriticalSection.IsActive) self.GotoState<State_ExitQuest>();
                return;
            }
            mRequested = true;
            var start = self.GameObject.Add<FlowNode_StartQuest>();
            start.ReplaceScene = true;
            start.Activate(FlowNode_StartQuest.PIN_IN_LOAD);
        }
    }
}
