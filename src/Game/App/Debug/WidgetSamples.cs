namespace VIDA;

/// <summary>Gives the widgets of the gallery something to show, in the way that screens do.</summary>
public class WidgetSamples : Component
{
    internal const int Rows = 1000;

    public ContentController? Grid;
    public VirtualList? Virtual;
    public GameObject? VirtualRow;
    public ScrollListController? Strip;
    public ScrollItemCentering? Carousel;
    public Pulldown? Pulldown;
    public ScrollablePulldown? LongPulldown;
    public NumberPicker[] Pickers = [];
    public TabMaker? Tabs;
    public GenericSlot[] Slots = [];
    public Tooltip? Tooltip;
    public Label? Count;
    public GradientGauge? Health;
    public SliderAnimator? Runner;
    public StarGauge? Pips;

    private bool carouselFilled;
    private int count;
    private int frames;

    public void CountUp() => Count!.Text = Written.Number(++count);

    public void ShowNote()
    {
        Tooltip.SetTooltipPosition((RectTransform)Count!.Transform, new(100, 30));
        var note = Objects.Copy(Tooltip!);
        note.GameObject.SetActive(true);
        note.SetTooltipText("Gone at the next click.");
    }

    protected override void Start()
    {
        UiLayout.RebuildNow((RectTransform)Transform);
        FillLists();
        FillChoices();
        Health!.UpdateColors(new(0x2A, 0x9A, 0x74, 150), new(0xFF, 0x83, 0x6D, 50));
        Health.UpdateValue(0.8f);
        (Pips!.Max, Pips.Value) = (6, 4);
    }

    // These need to be seen before they can begin.
    protected override void Update()
    {
        if (++frames == 2) Grid!.Initialize(Numbers(Rows), Vector2.Zero);
        if (Runner is { GameObject.ActiveInHierarchy: true, IsAnimating: false }) Runner.AnimateValue(Runner.Get<Slider>()!.Value < 0.5f ? 1 : 0, 2);
        if (carouselFilled || !Carousel!.GameObject.ActiveInHierarchy) return;
        carouselFilled = true;
        UiLayout.RebuildNow((RectTransform)Transform);
        Carousel.Initialize(Numbers(5), [.. Enumerable.Repeat(static () => { }, 5)]);
    }

    private void FillLists()
    {
        Virtual!.OnGetItemObject = (id, _, row) => Number(row.OrNull() ?? (RectTransform)Objects.Copy(VirtualRow!).Transform, id);
        for (int id = 0; id < Rows; id++) Virtual.AddItem(id);
        Virtual.Refresh(resetScrollPos: true);
        Strip!.GetRectTransForm.SizeDelta = new(0, Strip.ItemScale * Strip.Space * Rows);
        Strip.OnItemUpdate.Add(static (index, row) => Number(row.Transform, index));
        Strip.OnAfterStartup.Add(_ => Strip.ItemList.ForEach(row => Number(row, Strip.ItemList.IndexOf(row))));
    }

    private void FillChoices()
    {
        foreach (var (i, name) in new[] { "By level", "By rarity", "By element" }.Index()) Pulldown!.AddItem(name, i);
        foreach (var (i, unit) in GameManager.Instance.MasterParam.GetAllUnits().Take(12).Index()) LongPulldown!.AddItem(unit.name, i, is_lock: i == 2);
        Pulldown!.Selection = LongPulldown!.Selection = 0;
        foreach (var picker in Pickers) picker.Setup(3, 1, 20, 1, null);
        Tabs!.Create([.. Tabs.m_Elements.Select(static tab => tab.key)]);
        Tabs.SetOn("a", true);
        Slots[0].SetSlotData(GameManager.Instance.Player.Units?.FirstOrDefault());
        Slots[2].SetLocked(true);
    }

    private static ContentSource Numbers(int count)
    {
        var source = new ContentSource();
        source.SetTable([.. Enumerable.Range(0, count).Select(static _ => new NumberRow())]);
        return source;
    }

    private static T Number<T>(T row, int index) where T : Component
    {
        DataSource.Bind(row.GameObject, index + 1);
        GameParameter.UpdateAll(row.GameObject);
        return row;
    }

    /// <summary>A tap chooses a number, another one lets it go.</summary>
    private sealed class NumberRow : ContentSource.Param
    {
        public override void OnSetup(ContentNode node) => Number(node, id);
        public override void OnClick(ContentNode node) => node.contentController!.SetSelect(node.contentController.GetSelect() == id ? -1 : id);
        public override void OnSelectOn(ContentNode node) => Light(node, true);
        public override void OnSelectOff(ContentNode node) => Light(node, false);

        private static void Light(ContentNode node, bool on)
        {
            if (node.Get<Image>() is { } plate) plate.Color = on ? Color.FromRgb(0xFFD84D) : Color.White;
        }
    }
}

/// <summary>The same for the list with pages.</summary>
public class PagedSamples : VIDA_FixedList
{
    public GameObject? Template;

    protected override void Start()
    {
        base.Start();
        SetData([.. Enumerable.Range(1, WidgetSamples.Rows).Cast<object>()], typeof(int));
    }

    protected override GameObject CreateItem() => Objects.Copy(Template!);
}
