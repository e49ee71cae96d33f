namespace VIDA;

/// <summary>Gives the player the name that was typed.</summary>
[NodeType("System/Login/SetName", DefaultNodeColor)]
[Pin(100, "Start", PinTypes.Input, 0)]
[Pin(1, "Success", PinTypes.Output, 10)]
[Pin(2, "Failure", PinTypes.Output, 11)]
[Pin(3, "Rename", PinTypes.Output, 12)]
public class FlowNode_SetName : RequestNode<Json_PlayerDataAll>
{
    private const int Shortest = 4, Longest = 12;

    protected override (int Input, int Output) Way => (100, 1);

    protected override WebAPI? Ask()
    {
        if (string.IsNullOrEmpty(GlobalVars.EditPlayerName)) GlobalVars.EditPlayerName = Player.Name;
        string name = GlobalVars.EditPlayerName ?? "";
        if (Complaint(name) is not { } key) return new ReqSetName(name, ResponseCallback);
        UIUtility.SystemMessage(LocalizedText.Get(key), null);
        return Skip(3);
    }

    protected override void Take(Json_PlayerDataAll changed)
    {
        Hub.Deserialize(changed.player);
        Hub.Deserialize(changed.units);
        Hub.Deserialize(changed.items);
        Hub.Deserialize(changed.mails);
        GameParameter.UpdateValuesOfType(ParameterTypes.GLOBAL_PLAYER_NAME);
    }

    protected override void OnBroken() => Leave(2)();

    private static string? Complaint(string name) =>
        name.Length == 0 ? "sys.RENAME_PLAYER_NAME"
        : name.Length is < Shortest or > Longest ? "sys.PLAYER_NAME_INCORRECT_LENGTH"
        : MyMsgInput.isLegal(name) ? null
        : "sys.RENAME_PLAYER_NAME";
}
