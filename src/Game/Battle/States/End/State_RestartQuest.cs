namespace VIDA;

public partial class SceneBattle
{
    /// <summary>Loads the battle's scene anew.</summary>
    private sealed class State_RestartQuest : State<SceneBattle>
    {
        private bool mRequested;

        public override void Begin(SceneBattle self) => GameUtility.FadeOut(1);

        public override void Update(SceneBattle self)
        {
            if (mRequested || GameUtility.IsScreenFading) return;
            mRequested = true;
            GameUtility.RequestScene("Battle");
        }
    }
}
