namespace VIDA;

public partial class SceneBattle
{
    private sealed class State_Result : State<SceneBattle>
    {
        public override void Begin(SceneBattle self) => throw new NotImplementedException();
    }
}
