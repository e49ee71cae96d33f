namespace VIDA;

public partial class SceneBattle
{
    private class State_MapCommandV2 : State<SceneBattle>;
    private class State_InputDirection : State<SceneBattle>;
    private class State_SelectGridEventV2 : State<SceneBattle>;
    private class State_MapMoveSelect_Stick : State<SceneBattle>;
    private class State_AnimateMove : State<SceneBattle>;
    private class State_PreSelectTargetV2 : State<SceneBattle>;
    private class State_SelectTargetV2 : State<SceneBattle>;
    private class State_PreThrowTargetSelect : State<SceneBattle>;
}
