namespace VIDA;

/// <summary>Shows in which order the units act.</summary>
public class UnitQueue : Component
{
    /// <summary>The one on the screen, if any.</summary>
    public static UnitQueue? Instance;

    public GameObject?[] Items = [];

    /// <summary>For each place further objects that show its unit.</summary>
    public Layer[] Units = [];

    /// <summary>Shows whose turn it is.</summary>
    public GameObject? LastUnit;

    private Unit?[] mCurrentUnits = [];

    [Serializable]
    public class Layer
    {
        public GameObject?[] Layers = [];
    }

    private int Places => Math.Max(Items.Length, Units.Length);

    /// <summary>Shows the whole order. A short one repeats. Who has fallen since it was made is left out, but for the one whose turn it is.</summary>
    public void Refresh(int offset = 0)
    {
        var order = SceneBattle.Instance.OrNull()?.Battle?.Order.Where(static (next, i) => i == 0 || next.Unit is not { IsDead: true }).ToList();
        if (order is not { Count: > 0 }) return;
        this.Get<CanvasGroup>()?.Alpha = 1;
        for (int i = 0; i < Places; i++)
        {
            var next = order[i % order.Count];
            if (i < mCurrentUnits.Length) mCurrentUnits[i] = next.Unit;
            if (i < Items.Length) Show(Items[i], next, next.Unit);
            if (i < Units.Length)
                foreach (var o in Units[i].Layers) Show(o, null, next.Unit);
        }
        Show(LastUnit, order[0], order[0].Unit);
    }

    /// <summary>Shows how a unit fares now, wherever it stands in the order.</summary>
    public void Refresh(Unit unit)
    {
        for (int i = 0; i < mCurrentUnits.Length; i++)
        {
            if (mCurrentUnits[i] != unit) continue;
            if (i < Items.Length) Show(Items[i]);
            if (i < Units.Length)
                foreach (var o in Units[i].Layers) Show(o);
        }
    }

    protected override void OnEnable()
    {
        if (!Instance) Instance = this;
    }

    protected override void OnDisable()
    {
        if (Instance == this) Instance = null;
    }

    protected override void Start() => mCurrentUnits = new Unit?[Places];

    private static void Show(GameObject? o, OrderData? order = null, Unit? unit = null)
    {
        if (!o) return;
        if (unit is not null) DataSource.Bind(o!, unit);
        if (order is not null) DataSource.Bind(o!, order);
        GameParameter.UpdateAll(o!);
    }
}
