namespace VIDA;

/// <summary>Marks the unit on the enhancement screen as a favourite, or no longer.</summary>
[NodeType("System/WebApi/ReqUnitFavorite", DefaultNodeColor)]
[Pin(PIN_IN_ON, "お気に入りON", PinTypes.Input)]
[Pin(PIN_IN_OFF, "お気に入りOFF", PinTypes.Input)]
[Pin(PIN_OUT_ON, "お気に入り設定ON完了", PinTypes.Output)]
[Pin(PIN_OUT_OFF, "お気に入り設定OFF完了", PinTypes.Output)]
[Pin(PIN_OUT_FAILED, "お気に入り設定失敗", PinTypes.Output)]
public class FlowNode_ReqUnitFavorite : RequestNode<Json_PlayerDataAll>
{
    public const int PIN_IN_ON = 100, PIN_IN_OFF = 110, PIN_OUT_ON = 120, PIN_OUT_OFF = 130, PIN_OUT_FAILED = 200;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (PIN_IN_ON or PIN_IN_OFF)) return;
        if (Enabled) DebugUtility.LogError("同時に複数の通信が入ると駄目！");
        else if (IsOffline || UnitEnhanceV3.Instance.OrNull()?.CurrentUnit is not { UniqueID: var unit }) Finish(PIN_OUT_FAILED);
        else if (pinID == PIN_IN_ON) Send(() => new Api_SetUnitFavorite([unit], []), PIN_OUT_ON);
        else Send(() => new Api_SetUnitFavorite([], [unit]), PIN_OUT_OFF);
    }

    /// <summary>Only the mark is taken over: the screen's own copy of the unit may be ahead in all else.</summary>
    protected override void Take(Json_PlayerDataAll body)
    {
        foreach (var unit in body.units ?? []) Player.FindUnitDataByUniqueID(unit.iid)?.IsFavorite = unit.fav == 1;
    }

    public class Api_SetUnitFavorite(long[] marked, long[] unmarked) : WebAPI("unit/favorite", ("favids", marked), ("unfavids", unmarked));
}
