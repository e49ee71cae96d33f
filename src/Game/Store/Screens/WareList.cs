namespace VIDA;

/// <summary>Rows of things on sale, as children of this object.</summary>
[Pin(PIN_IN_SHOW, "表示", PinTypes.Input, 0), Pin(PIN_OUT_CHOSEN, "選択された", PinTypes.Output, 100)]
public abstract class WareList : ShopPanel
{
    public const int PIN_IN_SHOW = 0, PIN_OUT_CHOSEN = 100;

    public GameObject? ItemTemplate, ItemVipTemplate;
    public ScrollView? ScrollRect;

    private readonly List<GameObject> mRows = [];

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_SHOW || !ItemTemplate) return;
        foreach (var row in mRows) Objects.DestroyNow(row);
        mRows.Clear();
        RefreshItems();
        ScrollRect.OrNull()?.NormalizedPosition = new(0, 1);
    }

    protected abstract void RefreshItems();

    /// <param name="special">Taken instead of the usual template, if there is one.</param>
    /// <param name="select">Answers whether the choice counts.</param>
    protected GameObject AddRow<T>(GameObject? special, T ware, Func<bool> select)
    {
        var row = Objects.Copy(special.OrNull() ?? ItemTemplate!, Transform);
        DataSource.Bind(row, ware);
        row.Get<ListItemEvents>()?.OnSelect = _ =>
        {
            if (select()) ActivateOutputLinks(PIN_OUT_CHOSEN);
        };
        row.SetActive(true);
        mRows.Add(row);
        return row;
    }

    protected override void Awake()
    {
        for (int i = 0; i < Transform.ChildCount; i++) Transform.Child(i).GameObject.SetActive(false);
    }
}
