/*
 * Shows a table of chances in a scrolling list. DeserializeRateList stores and sorts the table
 * without drawing it; the show pin then opens the window and fills the list from what is stored,
 * so the table has to be read before that pin fires. The static instance lets the request node
 * reach the window. Each row is an ItemParam, which writes its texts when the list enables a node
 * for it.
 */
using System.Globalization;

namespace VIDA;

/// <summary>Everything that a summon may bring, with its chance.</summary>
public class GachaInfoRateWindow : FlowWindowBase
{
    public const int PIN_IN_SHOW = 110, PIN_OUT_SHOWN = 200;

    private ContentController? m_RateController;
    private RateData m_RateData = new();

    public static GachaInfoRateWindow? instance { get; private set; }

    public override void Initialize(SerializeParamBase param)
    {
        instance = this;
        base.Initialize(param);
        if (param is not SerializeParam own) return;
        m_RateController = own.rateList.OrNull()?.InChildren<ContentController>(inactive: true);
        m_RateController.OrNull()?.SetWork(this);
        Close(immediate: true);
    }

    public override void Release()
    {
        m_RateController.OrNull()?.Release();
        base.Release();
        // Clears only its own entry, so a window initialized later keeps its place.
        if (instance == this) instance = null;
    }

    public override int OnActivate(int pinId)
    {
        // Other pins are answered with -1 and change nothing.
        if (pinId != PIN_IN_SHOW) return -1;
        Open();
        InitializeRateList();
        return PIN_OUT_SHOWN;
    }

    public void DeserializeRateList(Json_GachaRateParam json)
    {
        // A fresh table first: if the answer has no drops, the list is empty instead of showing
        // the previous summon's chances.
        m_RateData = new RateData();
        m_RateData.Deserialize(json);
    }

    private void InitializeRateList()
    {
        if (m_RateController.OrNull() is not { } list) return;
        var source = new ContentSource();
        source.SetTable([.. m_RateData.rates.Select(static rate => new ItemParam(rate))]);
        list.Initialize(source, Vector2.Zero);
    }

    [Serializable]
    public class SerializeParam : SerializeParamBase
    {
        public GameObject? rateList;

        public override Type type => typeof(GachaInfoRateWindow);
    }

    /// <summary>A table in the order in which it is shown: units, cards, artifacts, items; the rarest first.</summary>
    public class RateData
    {
        public GachaRateParam[] rates { get; private set; } = [];

        public float rate_coef { get; private set; }

        public bool Deserialize(Json_GachaRateParam? json)
        {
            if (json?.drops is null) return false;
            var all = MasterRows.Accepted<GachaRateParam, JSON_GachaRateParam>(json.drops, static (rate, entry) => rate.Deserialize(entry));
            // The sum has to cover each accepted entry, also those whose kind gets no row below.
            // With weights 1, 3 and 4 it is 8, and the second entry shows 3 / 8 * 100 = 37.5
            // percent.
            rate_coef = all.Sum(static rate => rate.Rate);
            foreach (var rate in all) rate.SetCoef(rate_coef);
            var kinds = all.ToLookup(static rate => rate.Type);
            // Items keep the order in which each first appears, with the amounts of one item
            // together, largest first: A x1, B x5, A x10 becomes A x10, A x1, B x5.
            var items = kinds[GachaDropData.Type.Item].GroupBy(static rate => rate.Drop.item).SelectMany(static same => same.OrderByDescending(static rate => rate.num));
            rates = [.. Rarest(GachaDropData.Type.Unit), .. Rarest(GachaDropData.Type.ConceptCard), .. Rarest(GachaDropData.Type.Artifact), .. items];
            return true;

            // Equal rarity is ordered by element, and what is still equal keeps the table's order.
            IEnumerable<GachaRateParam> Rarest(GachaDropData.Type kind) => kinds[kind].OrderByDescending(static rate => rate.rarity).ThenBy(static rate => rate.elem);
        }
    }

    private sealed class ItemParam(GachaRateParam rate) : ContentSource.Param
    {
        public override void OnEnable(ContentNode node)
        {
            DataSource.Bind(node.GameObject, rate);
            GachaDropIcons.Bind(node.GameObject, rate.Drop);
            if (node.Get<SerializeValueBehaviour>()?.list is not { } values) return;
            GameUtility.SetText(values.GetGameObject("name"), rate.name);
            GameUtility.SetText(values.GetGameObject("element"), rate.Type == GachaDropData.Type.Unit ? rate.elem.ToString() : "");
            GameUtility.SetText(values.GetGameObject("rate"), rate.CalcRate.ToString("f4", GameUtility.CultureSetting) + Written.PercentSign);
        }

        public override void OnDisable(ContentNode node) => DataSource.Clear(node.GameObject);
    }
}
