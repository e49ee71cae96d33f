/*
 * Sends the typed name to the server after checking it here. Ask takes the name from
 * GlobalVars.EditPlayerName and lets Complaint judge it; a bad name shows a message and leaves
 * through Rename without a request. Take loads the changed player data and refreshes the places
 * where the name is shown.
 */
namespace VIDA;

/// <summary>Gives the player the name that was typed.</summary>
[NodeType("System/Login/SetName", DefaultNodeColor)]
[Pin(PIN_IN_START, "Start", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10)]
[Pin(PIN_OUT_FAILURE, "Failure", PinTypes.Output, 11)]
[Pin(PIN_OUT_RENAME, "Rename", PinTypes.Output, 12)]
public class FlowNode_SetName : RequestNode<Json_PlayerDataAll>
{
    public const int PIN_IN_START = 100, PIN_OUT_SUCCESS = 1, PIN_OUT_FAILURE = 2, PIN_OUT_RENAME = 3;
    private const int Shortest = 4, Longest = 12;

    protected override (int Input, int Output) Way => (PIN_IN_START, PIN_OUT_SUCCESS);

    protected override WebAPI? Ask()
    {
        // An empty input falls back on the present name, so Complaint sees an empty one only if
        // the player has none yet.
        if (string.IsNullOrEmpty(GlobalVars.EditPlayerName)) GlobalVars.EditPlayerName = Player.Name;
        string name = GlobalVars.EditPlayerName ?? "";
        if (Complaint(name) is not { } key) return new ReqSetName(name, ResponseCallback);
        UIUtility.SystemMessage(LocalizedText.Get(key), null);
        return Skip(PIN_OUT_RENAME);
    }

    protected override void Take(Json_PlayerDataAll changed)
    {
        Hub.Deserialize(changed.player);
        Hub.Deserialize(changed.units);
        Hub.Deserialize(changed.items);
        Hub.Deserialize(changed.mails);
        GameParameter.UpdateValuesOfType(ParameterTypes.GLOBAL_PLAYER_NAME);
    }

    protected override void OnBroken() => Leave(PIN_OUT_FAILURE)();

    /// <summary>
    /// Returns the key of the message to show, or null if the name will do. Both limits are
    /// allowed: 3 characters fail, 4 and 12 pass.
    /// </summary>
    private static string? Complaint(string name) =>
        name.Length == 0 ? "sys.RENAME_PLAYER_NAME"
        : name.Length is < Shortest or > Longest ? "sys.PLAYER_NAME_INCORRECT_LENGTH"
        : MyMsgInput.isLegal(name) ? null
        : "sys.RENAME_PLAYER_NAME";
}
