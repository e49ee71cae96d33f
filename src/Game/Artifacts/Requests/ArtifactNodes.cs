/*
 * Connects flow graphs to the artifact requests: an input pin starts a node, and an output pin
 * tells how it ended. The nodes under FlowNode_ArtifactChange take their targets from GlobalVars
 * and supply a request through Compose, or null when there is nothing to ask. Answers go through
 * ArtifactAnswer, which updates the player's data and then who wears what.
 * FlowNode_ReqArtifactsSet compares outfits first and sends through OutfitRequest, while
 * FlowNode_CheckArtifactStatus reads local data and sends nothing.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Asks for one change of the artifacts that <see cref="GlobalVars"/> name. With nothing named there, it is done at once.</summary>
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
public abstract class FlowNode_ArtifactChange : RequestNode<Json_PlayerDataAll>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1;

    protected static long Selected => GlobalVars.SelectedArtifactUniqueID;

    /// <summary>
    /// Returns null when the targets in GlobalVars are missing; Ask then takes the success pin
    /// without a request.
    /// </summary>
    protected abstract WebAPI? Compose();

    protected sealed override WebAPI? Ask() => Compose() ?? Skip(PIN_OUT_SUCCESS);

    /// <summary>
    /// Treats the artifacts in the answer as a difference, so those it does not list stay. Nodes
    /// whose answer also names removed artifacts override Read instead.
    /// </summary>
    protected override void Take(Json_PlayerDataAll body) => ArtifactAnswer.Merge(body);
}

[NodeType("System/ReqArtifact/ReqArtifactAdd", DefaultNodeColor)]
public class FlowNode_ReqArtifactAdd : FlowNode_ArtifactChange
{
    protected override WebAPI? Compose() => GlobalVars.SelectedArtifactIname.Get() is { Length: > 0 } iname ? new ReqArtifactAdd(iname, ResponseCallback) : null;
}

[NodeType("System/ReqArtifact/ReqArtifactAddRare", DefaultNodeColor)]
public class FlowNode_ReqArtifactAddRare : FlowNode_ArtifactChange
{
    protected override WebAPI? Compose() => Selected > 0 ? new ReqArtifactAddRare(Selected, ResponseCallback) : null;
}

[NodeType("System/ReqArtifact/ReqArtifactEnforce", DefaultNodeColor)]
public class FlowNode_ReqArtifactEnforce : FlowNode_ArtifactChange
{
    /// <summary>
    /// Needs both a chosen artifact and at least one item to use up; lacking either, the node ends
    /// in success unasked.
    /// </summary>
    protected override WebAPI? Compose() =>
        Selected > 0 && GlobalVars.UsedArtifactExpItems.Count > 0 ? new ReqArtifactEnforce(Selected, GlobalVars.UsedArtifactExpItems, ResponseCallback) : null;
}

[NodeType("System/ReqArtifact/ReqArtifactConvert", DefaultNodeColor)]
public class FlowNode_ReqArtifactConvert : FlowNode_ArtifactChange
{
    protected override WebAPI? Compose() => GlobalVars.ConvertArtifactsList is [_, ..] ids ? new ReqArtifactConvert([.. ids], ResponseCallback) : null;

    /// <summary>
    /// Reads the body as the request's own Response, because the ids of the converted artifacts are
    /// declared there and Converted needs them to remove the copies.
    /// </summary>
    protected override void Read(WWWResult www) => ArtifactAnswer.Converted(Body<ReqArtifactConvert.Response>(www));
}

[NodeType("System/ReqArtifact/ReqArtifactSell", DefaultNodeColor)]
public class FlowNode_ReqArtifactSell : FlowNode_ArtifactChange
{
    protected override WebAPI? Compose() => GlobalVars.SellArtifactsList is [_, ..] ids ? new ReqArtifactSell([.. ids], ResponseCallback) : null;

    protected override void Read(WWWResult www) => ArtifactAnswer.Sold(Body<ReqArtifactSell.Response>(www));
}

[NodeType("System/ReqArtifact/ReqArtifactSet", DefaultNodeColor)]
public class FlowNode_ReqArtifactSet : FlowNode_ArtifactChange
{
    /// <summary>
    /// Both ids must be above zero, since zero stands for nothing chosen.
    /// </summary>
    protected override WebAPI? Compose() =>
        Selected > 0 && GlobalVars.SelectedJobUniqueID > 0 ? new ReqArtifactSet(GlobalVars.SelectedJobUniqueID, Selected, ResponseCallback) : null;
}

/// <summary>Fetches all of the player's artifacts, unless those that are here are up to date.</summary>
[NodeType("System/ReqArtifact/ReqArtifact", DefaultNodeColor)]
[Pin(PIN_IN_FETCH, "一覧取得", PinTypes.Input, 0)]
[Pin(PIN_OUT_FETCHED, "一覧取得した", PinTypes.Output, PIN_OUT_FETCHED)]
public class FlowNode_ReqArtifact : RequestNode<ReqArtifact.Response>
{
    public const int PIN_IN_FETCH = 0, PIN_OUT_FETCHED = 100;

    protected override (int Input, int Output) Way => (PIN_IN_FETCH, PIN_OUT_FETCHED);

    /// <summary>
    /// Asks while the dirty flag is set. Take clears it, so later activations skip straight to the
    /// output pin until something sets it again.
    /// </summary>
    protected override WebAPI? Ask() => GlobalVars.IsDirtyArtifactData ? new ReqArtifact(0, ResponseCallback) : Skip(PIN_OUT_FETCHED);

    protected override void Take(ReqArtifact.Response body)
    {
        // Loads the list without differenceUpdate, unlike Merge. Without a list in the answer, the
        // artifacts that are here stay.
        if (body.artifacts != null) Hub.Deserialize(body.artifacts);
        GlobalVars.IsDirtyArtifactData.Set(false);
        // Comes after the load, so that owners are worked out from the new artifacts.
        ArtifactAnswer.Refresh();
    }
}

/// <summary>Marks the bound artifact as a favourite, or takes the mark off.</summary>
[NodeType("System/ReqArtifact/ReqArtifactFavorite", DefaultNodeColor)]
[Pin(PIN_IN_ADD, "お気に入り 追加", PinTypes.Input, 0)]
[Pin(PIN_IN_REMOVE, "お気に入り 削除", PinTypes.Input, 1)]
[Pin(PIN_OUT_ADDED, "Add Success", PinTypes.Output, 2)]
[Pin(PIN_OUT_REMOVED, "Remove Success", PinTypes.Output, 3)]
public class FlowNode_ReqArtifactFavorite : RequestNode<Json_ArtifactFavorite>
{
    public const int PIN_IN_ADD = 0, PIN_IN_REMOVE = 1, PIN_OUT_ADDED = 2, PIN_OUT_REMOVED = 3;

    /// <summary>
    /// Pin 0 sends the mark as true and leaves by pin 2; another pin sends false and leaves by pin
    /// 3. With no artifact bound, it logs a warning and no output fires.
    /// </summary>
    public override void OnActivate(int pinID)
    {
        if (DataSource.FindDataOfClass<ArtifactData>(GameObject, null) is { } artifact)
            Send(() => new ReqArtifactFavorite(artifact.UniqueID, pinID == PIN_IN_ADD, ResponseCallback), pinID == PIN_IN_ADD ? PIN_OUT_ADDED : PIN_OUT_REMOVED);
        else DebugUtility.LogWarning("ArtifactDataがバインドされていません");
    }

    /// <summary>
    /// Repacks the two fields into the type that Merge takes. Merge checks artifacts for null
    /// itself.
    /// </summary>
    protected override void Take(Json_ArtifactFavorite body) => ArtifactAnswer.Merge(new() { player = body.player!, artifacts = body.artifacts! });
}

/// <summary>Has a job wear the artifacts that lie in the values of this node's object, under the <see cref="ArtifactSVB_Key"/>s.</summary>
[NodeType("System/ReqArtifact/ReqArtifactsSet", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 1)]
[Pin(PIN_OUT_CHANGED, "装備武具に変更発生", PinTypes.Output, 2)]
public partial class FlowNode_ReqArtifactsSet : FlowNode
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_CHANGED = 2;

    public override void OnActivate(int pinID)
    {
        // Without values, a unit or a list of artifacts, the node stops here and no output pin
        // fires.
        if (pinID != PIN_IN_REQUEST || this.Get<SerializeValueBehaviour>()?.m_List is not { } values) return;
        if (values.GetObject<UnitData>(ArtifactSVB_Key.UNIT) is not { } unit) return;
        if (values.GetObject<List<ArtifactData?>>(ArtifactSVB_Key.ARTIFACTS) is not { } artifacts) return;
        // A job index that finds no job becomes 0, which the checks below treat as nothing to
        // save.
        long job = unit.GetJobData(values.GetObject<int>(ArtifactSVB_Key.JOB_INDEX))?.UniqueID ?? 0;
        // Packing gives the ids the slot order that the comparison relies on, with 0 for a free
        // slot. A lone accessory with id 7 gives 7 first and zeros after it.
        long[] ids = ArtifactSlots.IdsOf(ArtifactSlots.Pack(artifacts));
        // Offline, without a valid unit or job id, or with an empty list, it reports a change but
        // sends nothing. An unchanged outfit reports success alone. A list that holds nothing but
        // nulls is not empty: it goes on as zeros and can clear the slots.
        if (Mode == EConnectMode.Offline || unit.UniqueID <= 0 || job <= 0 || artifacts.Count == 0) Success(true);
        else if (!IsDiffEquipArtifacts(unit.UniqueID, job, ids)) Success(false);
        else OutfitRequest.SetArtifacts(unit.UniqueID, job, ids, () => Success(true));
    }

    /// <summary>
    /// Compares with the unit as it stands in the party type being edited. Position counts, so 5,
    /// 0, 7 differs from 5, 7, 0. A unit or job that is not found counts as no difference, and no
    /// request follows.
    /// </summary>
    private static bool IsDiffEquipArtifacts(long unit, long job, long[] ids) =>
        UnitOverWriteUtility.Apply(GameManager.Instance.Player.FindUnitDataByUniqueID(unit), GlobalVars.OverWritePartyType.Get())?.Jobs?
            .FirstOrDefault(one => one.UniqueID == job) is { } worn && !worn.Artifacts.SequenceEqual(ids);

    private void Success(bool is_need_refresh_event)
    {
        // Fires before the success pin, so what hangs on the change runs first.
        if (is_need_refresh_event) ActivateOutputLinks(PIN_OUT_CHANGED);
        ActivateOutputLinks(PIN_OUT_SUCCESS);
    }
}

/// <summary>Answers the questions of the guide about the beginner's armour.</summary>
[NodeType("Artifact/CheckArtifactStatus", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "判定", PinTypes.Input, 1)]
[Pin(PIN_OUT_TRUE, "True", PinTypes.Output, 2)]
[Pin(PIN_OUT_FALSE, "False", PinTypes.Output, 3)]
public class FlowNode_CheckArtifactStatus : FlowNode
{
    public const int PIN_IN_CHECK = 1, PIN_OUT_TRUE = 2, PIN_OUT_FALSE = 3;

    public const string BeginnerArmor = "AF_ARMO_ARMOR_BEGINNER_01";

    public Flag flag;

    /// <summary>
    /// A flag added here needs its own arm in OnActivate, or the last arm answers for it as if it
    /// were ArmorRarityReachedBy4.
    /// </summary>
    public enum Flag { ArmorCountLessThan3, SelectArmor, ArmorRarityReachedBy4 }

    public override void OnActivate(int pinID)
    {
        // Rejecting undefined values leaves ArmorRarityReachedBy4 as the one flag that reaches the
        // last arm.
        if (pinID != PIN_IN_CHECK || !Enum.IsDefined(flag)) return;
        var player = GameManager.Instance.Player;
        var selected = player.FindArtifactByUniqueID(GlobalVars.SelectedArtifactUniqueID);
        // Two beginner's armours satisfy the count, three do not. The other flags look at the
        // selected artifact and are false when none is found; the rarity flag holds at exactly 3,
        // whatever the artifact is.
        bool holds = flag switch
        {
            Flag.ArmorCountLessThan3 => player.FindArtifactsByArtifactID(BeginnerArmor).Count < 3,
            Flag.SelectArmor => selected?.ArtifactParam?.iname == BeginnerArmor,
            _ => selected?.Rarity == 3,
        };
        ActivateOutputLinks(holds ? PIN_OUT_TRUE : PIN_OUT_FALSE);
    }
}
