/*
 * Replaces the master data store with an empty one, unloads the characters and skill sequences,
 * and fires End within the same call.
 */
namespace VIDA;

/// <summary>Drops all master data, so that the next load fills a fresh store.</summary>
[NodeType("Master/ClearMasterParam")]
[Pin(PIN_INPUT_START, "Start", PinTypes.Input, PIN_INPUT_START)]
[Pin(PIN_OUTPUT_END, "End", PinTypes.Output, PIN_OUTPUT_END)]
public class FlowNode_ClearMasterParam : FlowNode
{
    public const int PIN_INPUT_START = 101;
    public const int PIN_OUTPUT_END = 1001;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_INPUT_START) Clear();
    }

    public void Clear()
    {
        // A new store rather than null: FlowNode_LoadMasterParam sets mDeserializeTime only on a
        // store that exists.
        GameManager.Instance.mMasterParam = new MasterParam();
        CharacterDB.UnloadAll();
        SkillSequence.UnloadAll();
        ActivateOutputLinks(PIN_OUTPUT_END);
    }
}
