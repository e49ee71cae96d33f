namespace VIDA;

// What the flow of a battle needs of playback and orders. Whoever lands one of these deletes it here.
public partial class SceneBattle
{
    private class State_Connect : State<SceneBattle>;
    private class State_MultiPlaySync : State<SceneBattle>;
}
