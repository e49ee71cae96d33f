/*
 * Sends the four changes a unit's doors can undergo: unlocking, opening, raising, and mastering
 * all at once. Each flow node builds its request in Ask from what the windows left in GlobalVars,
 * so unit, door, level count or item must be set before the input pin fires. TobiraNode then
 * handles the answer the same way for all of them: the base takes it in, trophies are counted, and
 * purse and badges are refreshed.
 */
namespace VIDA;

public class ReqTobiraUnlock(long unit_iid) : WebAPI("unit/door/release", ("unit_iid", unit_iid));

public class ReqTobiraOpen(long unit_iid, int category) : WebAPI("unit/door/open", ("unit_iid", unit_iid), ("category", category));

/// <summary>
/// lvup_count is the number of levels to add, not the level to reach.
/// </summary>
public class ReqTobiraEnhance(long unit_iid, int category, int lvup_count)
    : WebAPI("unit/door/lvup", ("unit_iid", unit_iid), ("category", category), ("lvup_count", lvup_count));

public partial class ReqTobiraFullMaster(long iid, string? item_iname) : WebAPI("unit/door/max_all", ("iid", iid), ("item_iname", item_iname));

/// <summary>Asks for a change of the selected unit's doors.</summary>
public abstract class TobiraNode<TAnswer> : RequestNode<TAnswer> where TAnswer : class, new()
{
    /// <summary>
    /// Read anew at each use, so a request concerns the unit selected at the moment Ask runs.
    /// </summary>
    protected static long Unit => GlobalVars.SelectedUnitUniqueID;
    protected static int Door => (int)GlobalVars.PreBattleUnitTobiraCategory.Get();

    /// <summary>
    /// The pins that start the request and report success. They are plain numbers here, so a node
    /// that keeps this default must declare its own pins as 0 and 100.
    /// </summary>
    protected override (int Input, int Output) Way => (0, 100);

    protected override void Take(TAnswer body)
    {
        // The base takes the answer in first, so that Count and the refreshes come after it and
        // not before.
        base.Take(body);
        Count();
        GrowthAnswer.RefreshPurse();
        GrowthAnswer.RefreshBadges();
    }

    /// <summary>For the missions.</summary>
    protected virtual void Count()
    {
    }
}

/// <summary>Opens the front door, behind which the others are.</summary>
[NodeType("Unit/Tobira/Unlock", DefaultNodeColor)]
[Pin(PIN_IN_UNLOCK, "扉機能を解放する", PinTypes.Input)]
[Pin(PIN_OUT_UNLOCKED, "扉機能を解放した", PinTypes.Output)]
public class FlowNode_ReqTobiraUnlock : TobiraNode<Json_PlayerDataAll>
{
    public const int PIN_IN_UNLOCK = 0, PIN_OUT_UNLOCKED = 100;

    protected override WebAPI Ask() => new ReqTobiraUnlock(Unit);

    protected override void Count() => Player.OnUnlockTobiraTrophy(Unit);
}

/// <summary>Opens the chosen door.</summary>
[NodeType("Unit/Tobira/Open", DefaultNodeColor)]
[Pin(PIN_IN_OPEN, "扉を解放する", PinTypes.Input)]
[Pin(PIN_OUT_OPENED, "扉を解放した", PinTypes.Output)]
public class FlowNode_ReqTobiraOpen : TobiraNode<Json_PlayerDataAll>
{
    public const int PIN_IN_OPEN = 0, PIN_OUT_OPENED = 100;

    protected override WebAPI Ask() => new ReqTobiraOpen(Unit, Door);

    protected override void Count() => Player.OnOpenTobiraTrophy(Unit);
}

/// <summary>Raises the chosen door by as many levels as were chosen.</summary>
[NodeType("Unit/Tobira/Enhance", DefaultNodeColor)]
[Pin(PIN_IN_ENHANCE, "扉を強化する", PinTypes.Input)]
[Pin(PIN_OUT_ENHANCED, "扉を強化した", PinTypes.Output)]
public class FlowNode_ReqTobiraEnhance : TobiraNode<Json_PlayerDataAll>
{
    public const int PIN_IN_ENHANCE = 0, PIN_OUT_ENHANCED = 100;

    /// <summary>
    /// Count is not overridden here, so raising a door reports no trophy from this node.
    /// </summary>
    protected override WebAPI Ask() => new ReqTobiraEnhance(Unit, Door, GlobalVars.SelectedUnitDoorLevelUpCount);
}

/// <summary>Opens all doors as wide as they go, for the selected item.</summary>
[NodeType("Unit/Tobira/FullMaster", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "一括強化:Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "一括強化:Success", PinTypes.Output)]
[Pin(PIN_OUT_GO_HOME, "ホームに戻すべきエラー", PinTypes.Output)]
[PackedAnswer<ReqTobiraFullMaster.Response>]
public partial class FlowNode_ReqTobiraFullMaster : TobiraNode<ReqTobiraFullMaster.Response>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101, PIN_OUT_GO_HOME = 110;

    /// <summary>
    /// Its pins are 1 and 101, so the default of 0 and 100 would not match them.
    /// </summary>
    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override WebAPI Ask() => new ReqTobiraFullMaster(Unit, GlobalVars.SelectedItemID);

    /// <summary>
    /// These three errors lead out by the pin for going home, since the doors or the item no longer
    /// fit the request; any other code gets the plain refusal.
    /// </summary>
    protected override Action On(Network.EErrCode code) =>
        code is Network.EErrCode.not_open_door or Network.EErrCode.all_mastered or Network.EErrCode.not_in_period ? Tell(PIN_OUT_GO_HOME) : Refuse;

    protected override void Count()
    {
        // All doors may change at once, so the trophy states are updated as a whole rather than
        // for one unit.
        Player.UpdateUnitTrophyStates(true);
        Player.UpdateTobiraTrophyStates();
    }
}
