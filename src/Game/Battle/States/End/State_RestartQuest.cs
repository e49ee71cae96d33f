namespace VIDA;

public partial class SceneBattle
{
    /// <summary>Asks for the same quest anew, which loads the battle's scene again. If it is refused, the player reads why and leaves.</summary>
    private sealed class State_RestartQuest : State<SceneBattle>
    {
        private AnotherStart? mStart;

        public override void Begin(SceneBattle self) => GameUtility.FadeOut(1);

        public override void Update(SceneBattle self)
        {
            if (GameUtility.IsScreenFading) return;
            if (mStart)
            {
                if (!CriticalSection.IsActive && !mStart!.IsTelling) self.GotoState<State_ExitQuest>();
                return;
            }
            mStart = self.GameObject.Add<AnotherStart>();
            mStart.ReplaceScene = true;
            mStart.Activate(FlowNode_StartQuest.PIN_IN_LOAD);
        }
    }

    private sealed class AnotherStart : FlowNode_StartQuest
    {
        public bool IsTelling { get; private set; }

        public override void Refuse()
        {
            IsTelling = true;
            GameUtility.FadeIn(0.3f); // the cover would lie on the words
            UIUtility.SystemMessage(Network.ErrorText, _ => IsTelling = false);
            Forget();
            GiveUp(OnBackPinIndex);
        }

        protected override void OnRefused() => Refuse();
    }
}
