namespace VIDA;

/// <summary>Shows the units that a ticket can be turned into. For one that has joined already it brings shards.</summary>
[Pin(PIN_OUT_CHOSEN, "Unit Unlocked", PinTypes.Output)]
public class GetUnitWindow : Screen, ISortableList
{
    public const int PIN_OUT_CHOSEN = 2;

    public GrowthRow PieceTemplate;

    private UnitSelectListData? mUnitSelectListData;
    private GameUtility.UnitSortModes mSortMode;
    private bool mIsAscending;
    private string[]? mFilters;

    /// <summary>Leaves those who meet one of the filters of every kind that there are any of: "RARE:", "ELEM:", "WEAPON:", "BIRTH:".</summary>
    public static void FilterUnits(List<UnitData> units, string[]? filters)
    {
        if (filters is not { Length: > 0 }) return;
        units.RemoveAll(unit => !(Fits("RARE:", unit.Rarity) && Fits("ELEM:", unit.Element)
            && Fits("WEAPON:", unit.GetAttackSkill()?.AttackDetailType) && Fits("BIRTH:", unit.UnitParam.birth)));

        bool Fits(string kind, object? value) =>
            !Array.Exists(filters, filter => filter.StartsWith(kind, StringComparison.Ordinal)) || filters.Contains(kind + value, StringComparer.OrdinalIgnoreCase);
    }

    public override void Activated(int pinID) { }

    public void RefreshPieceUnit(UnitSelectListData choices)
    {
        mUnitSelectListData = choices;
        RefreshData();
    }

    public void SetSortMethod(string? method, bool ascending, string[]? filters)
    {
        if (!Enum.TryParse(method, ignoreCase: true, out mSortMode) && method != null) DebugUtility.LogError("Unknown sort mode: " + method);
        (mIsAscending, mFilters) = (ascending, filters);
        RefreshData();
    }

    // They are compared as they would join.
    private void RefreshData()
    {
        var choices = (mUnitSelectListData?.items ?? []).Where(static choice => choice.param != null).DistinctBy(static choice => choice.param).ToDictionary(static choice => choice.param!);
        var units = choices.Keys.Select(static param =>
        {
            var unit = new UnitData();
            unit.Setup(param.iname, 0, param.rare, 0, elem: param.element);
            return unit;
        }).ToList();
        FilterUnits(units, mFilters);
        if (mSortMode != GameUtility.UnitSortModes.Time) GameUtility.SortUnits(units, mSortMode, false, out _, true);
        if (mIsAscending) units.Reverse();
        PieceTemplate.Repeat(units.Select(unit => choices[unit.UnitParam]), CreateItem);
    }

    private void CreateItem(GrowthRow row, UnitSelectListItemData choice)
    {
        bool isKnown = GameManager.Instance.Player.Owns(choice.iname);
        DataSource.Bind(row.GameObject, choice.param);
        GameParameter.UpdateAll(row.GameObject);
        row.Show(null, choice.param!.name, isKnown ? LocalizedText.Get("sys.UNIT_TICKET_PIECES", choice.convert_piece_num) : LocalizedText.Get("sys.UNIT_TICKET_NEW"));
        Popup.Bind(row.Look, () => CloserLook.AtUnit(choice.iname!, this));
        row.OnClick(() => OnSelectPieceUnit(choice));
    }

    private void OnSelectPieceUnit(UnitSelectListItemData choice)
    {
        GlobalVars.SelectUnitTicketDataValue = new() { SelectUnitId = choice.iname, ConvertPieceNum = choice.convert_piece_num };
        GlobalVars.UnlockUnitID = choice.iname;
        this.Get<FlowNode_DownloadAssets>()?.DownloadUnits = [choice.iname!];
        Fire(PIN_OUT_CHOSEN);
    }
}

[NodeType("System/ReqUnitSelectList", DefaultNodeColor)]
public class FlowNode_ReqUnitSelectList : FlowNode_TicketChoices<Json_UnitSelectResponse>
{
    public GetUnitWindow mGetUnitWindow;

    protected override (GiftTypes, ReqMailSelect.Kind) Ticket => (GiftTypes.SelectUnitItem, ReqMailSelect.Kind.unit);

    protected override void Take(Json_UnitSelectResponse answer)
    {
        var choices = new UnitSelectListData();
        choices.Deserialize(answer);
        mGetUnitWindow.RefreshPieceUnit(choices);
    }
}
