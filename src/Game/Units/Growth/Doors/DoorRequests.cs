namespace VIDA;

public class ReqTobiraUnlock(long unit_iid) : WebAPI("unit/door/release", ("unit_iid", unit_iid));

public class ReqTobiraOpen(long unit_iid, int category) : WebAPI("unit/door/open", ("unit_iid", unit_iid), ("category", category));

public class ReqTobiraEnhance(long unit_iid, int category, int lvup_count)
    : WebAPI("unit/door/lvup", ("unit_iid", unit_iid), ("category", category), ("lvup_count", lvup_count));

public partial class ReqTobiraFullMaster(long iid, string? item_iname) : WebAPI("unit/door/max_all", ("iid", iid), ("item_iname", item_iname));

/// <summary>Asks for a change of the selected unit's doors.</summary>
public abstract class TobiraNode<TAnswer> : RequestNode<TAnswer> where TAnswer : class, new()
{
    protected static long Unit => GlobalVars.SelectedUnitUniqueID;
    protected static int Door => (int)GlobalVars.PreBattleUnitTobiraCategory.Get();

    protected override (int Input, int Output) Way => (0, 100);

    protected override void Take(TAnswer body)
    {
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
[Pin(0, "扉機能を解放する", PinTypes.Input)]
[Pin(100, "扉機能を解放した", PinTypes.Output)]
public class FlowNode_ReqTobiraUnlock : TobiraNode<Json_PlayerDataAll>
{
    protected override WebAPI Ask() => new ReqTobiraUnlock(Unit);

    protected override void Count() => Player.OnUnlockTobiraTrophy(Unit);
}

/// <summary>Opens the chosen door.</summary>
[NodeType("Unit/Tobira/Open", DefaultNodeColor)]
[Pin(0, "扉を解放する", PinTypes.Input)]
[Pin(100, "扉を解放した", PinTypes.Output)]
public class FlowNode_ReqTobiraOpen : TobiraNode<Json_PlayerDataAll>
{
    protected override WebAPI Ask() => new ReqTobiraOpen(Unit, Door);

    protected override void Count() => Player.OnOpenTobiraTrophy(Unit);
}

/// <summary>Raises the chosen door by as many levels as were chosen.</summary>
[NodeType("Unit/Tobira/Enhance", DefaultNodeColor)]
[Pin(0, "扉を強化する", PinTypes.Input)]
[Pin(100, "扉を強化した", PinTypes.Output)]
public class FlowNode_ReqTobiraEnhance : TobiraNode<Json_PlayerDataAll>
{
    protected override WebAPI Ask() => new ReqTobiraEnhance(Unit, Door, GlobalVars.SelectedUnitDoorLevelUpCount);
}

/// <summary>Opens all doors as wide as they go, for the selected item.</summary>
[NodeType("Unit/Tobira/FullMaster", DefaultNodeColor)]
[Pin(1, "一括強化:Request", PinTypes.Input)]
[Pin(101, "一括強化:Success", PinTypes.Output)]
[Pin(110, "ホームに戻すべきエラー", PinTypes.Output)]
[PackedAnswer<ReqTobiraFullMaster.Response>]
public partial class FlowNode_ReqTobiraFullMaster : TobiraNode<ReqTobiraFullMaster.Response>
{
    protected override (int Input, int Output) Way => (1, 101);

    protected override WebAPI Ask() => new ReqTobiraFullMaster(Unit, GlobalVars.SelectedItemID);

    protected override Action On(Network.EErrCode code) =>
        code is Network.EErrCode.not_open_door or Network.EErrCode.all_mastered or Network.EErrCode.not_in_period ? Tell(110) : Refuse;

    protected override void Count()
    {
        Player.UpdateUnitTrophyStates(true);
        Player.UpdateTobiraTrophyStates();
    }
}
