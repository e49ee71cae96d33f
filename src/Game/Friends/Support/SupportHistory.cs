/*
 * Fetches how the player's lent units were used and lists it by place. The node sends the request
 * and gives the answer to SupportSettingUsedWindow.Instance; if no such window is there, the
 * answer is dropped. The window turns each entry into a SupportUnitUsed and repeats its template
 * for them, and SupportSettingUsedList finds its record through DataSource in Awake and fills the
 * labels.
 */
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

public partial class ReqSetSupportUsed : WebAPI
{
    public ReqSetSupportUsed(Network.ResponseCallback response, ESerializeCompressMethod method) : base("support/history", response) => serializeCompressMethod = method;
}

[NodeType("System/Player/SupportUsed")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[PackedAnswer<ReqSetSupportUsed.Response>]
public partial class FlowNode_ReqSupportUsed : RequestNode<ReqSetSupportUsed.Response>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override WebAPI Ask() => new ReqSetSupportUsed(ResponseCallback, ESerializeCompressMethod.TYPED_MESSAGE_PACK);

    protected override void Take(ReqSetSupportUsed.Response body) => SupportSettingUsedWindow.Instance.OrNull()?.SetupSupportUsed(body.units);
}

/// <summary>How often the unit in one place was borrowed, and what that brought. A date that is unknown is the earliest there is.</summary>
public sealed record SupportUnitUsed(UnitData? unit, DateTime from, int times, DateTime last, int gold, EElement element);

public class SupportSettingUsedWindow : Component
{
    /// <summary>
    /// The highest sum shown. The window cuts greater ones down to it, and the row marks a sum that
    /// has reached it.
    /// </summary>
    public const int MostGold = 999_999_999;

    public GameObject? mTemplete;

    /// <summary>
    /// Set from Awake until OnDestroy, so that the node can reach the window without a reference to
    /// it.
    /// </summary>
    public static SupportSettingUsedWindow? Instance { get; private set; }
    public List<SupportUnitUsed> mSupportUsed { get; private set; } = [];

    /// <summary>
    /// Null keeps what was shown before, while an empty array clears the list. A gold sum of
    /// 1,200,000,000 becomes 999,999,999.
    /// </summary>
    public void SetupSupportUsed(JSON_SupportHistory[]? json)
    {
        if (json is null) return;
        mSupportUsed = [.. json.Select(static place => new SupportUnitUsed(
            UnitOverWriteUtility.Apply(GameManager.Instance.Player.FindUnitDataByUniqueID(place.iid), UnitOverWriteUtility.Element2OverWritePartyType((EElement)place.elem)),
            Date(place.from), place.times, Date(place.last), Math.Min(place.gold, MostGold), (EElement)place.elem))];
        Refresh();

        // Zero or less means unknown and becomes MinValue, which ShowDate takes as a sign to write
        // nothing.
        static DateTime Date(int seconds) => seconds > 0 ? TimeManager.FromUnixTime(seconds) : DateTime.MinValue;
    }

    public void Refresh() => mTemplete.Repeat(mSupportUsed);

    protected override void Awake()
    {
        Instance = this;
        GameUtility.SetGameObjectActive(mTemplete, false);
    }

    protected override void OnDestroy() => Instance = null;
}

public class SupportSettingUsedList : Component
{
    public Label? mTextForm, mTextTimes, mTextLast, mTextGold;
    public ImageArray? mElement;
    public GameObject? mLevel, mOverGold;

    public void Refresh()
    {
        if (DataSource.FindDataOfClass<SupportUnitUsed>(GameObject, null) is not { } used) return;
        // The text is cleared before the date is written, so a unit with an unknown start ends
        // with an empty label. Without a unit and a date, the label keeps its text.
        if (used.unit is not null) mTextForm.OrNull()?.Text = ""; // it says that the place is empty
        ShowDate(mTextForm, "sys.SUPPORT_SET_FROM", used.from);
        ShowDate(mTextLast, "sys.SUPPORT_SET_LAST", used.last);
        // Zero is written as a count; a negative number leaves the label as it was.
        if (used.times >= 0) mTextTimes.OrNull()?.Text = LocalizedText.Get("sys.SUPPORT_SET_TIMES", used.times);
        mTextGold.OrNull()?.Text = Written.Number(used.gold);
        // Since the sum is already capped, it can't exceed the limit; the mark therefore also
        // shows for exactly 999,999,999.
        GameUtility.SetGameObjectActive(mOverGold, used.gold >= SupportSettingUsedWindow.MostGold);
        mElement.OrNull()?.ImageIndex = (int)used.element;
        // An empty place hides the level and binds no unit.
        if (used.unit is null) GameUtility.SetGameObjectActive(mLevel, false);
        else DataSource.Bind(GameObject, used.unit);
    }

    protected override void Awake() => Refresh();

    private static void ShowDate(Label? label, string key, DateTime date)
    {
        if (date != DateTime.MinValue) label.OrNull()?.Text = Written.DatedInFull(key, date);
    }
}
