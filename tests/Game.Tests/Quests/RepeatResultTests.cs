using VIDA.Tests.Data;

namespace VIDA.Tests.Quests;

public sealed class RepeatResultTests : DataTest
{
    public RepeatResultTests()
    {
        LoadMaster();
        Recorder.Seen.Clear();
    }

    public override void Dispose()
    {
        Network.Reset();
        base.Dispose();
    }

    [Theory]
    [InlineData("""[{"iname":"CC_HEARTH","num":1}]""", true)]
    [InlineData("[]", false)]
    public void Cards_found_while_a_quest_repeated_are_fetched(string cards, bool isFetched)
    {
        GlobalVars.IsDirtyConceptCardData.Set(false);
        var node = Graphs.Node<FlowNode_ReqAutoRepeatQuestResult>(FlowNode_ReqAutoRepeatQuestResult.PIN_OUTPUT_GET_RESULT_END);
        node.GameObject.Add<SerializeValueBehaviour>();
        node.OnActivate(FlowNode_ReqAutoRepeatQuestResult.PIN_INPUT_GET_RESULT_START);
        node.OnSuccess(new WWWResult("""{"stat":0,"body":{"cards":""" + cards + "}}"));

        Assert.Equal(isFetched, GlobalVars.IsDirtyConceptCardData.Get());
        Assert.StartsWith($"{FlowNode_ReqAutoRepeatQuestResult.PIN_OUTPUT_GET_RESULT_END}", Assert.Single(Recorder.Seen));
    }
}
