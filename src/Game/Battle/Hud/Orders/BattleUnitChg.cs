namespace VIDA;

/// <summary>The reserves that can take the acting unit's place.</summary>
public class BattleUnitChg : Component
{
    private const int SUB_UNIT_MAX = 2;

    public SelectEvent? OnSelectUnit;
    public RectTransform? ListParent;
    public ListItemEvents? UnitTemplate;
    public ListItemEvents? EmptyTemplate;

    private readonly List<Unit> mSubUnitLists = new(SUB_UNIT_MAX);
    private readonly List<ListItemEvents> mUnitEvents = [];

    public delegate void SelectEvent(Unit unit);

    public void Refresh()
    {
        GameUtility.DestroyGameObjects(mUnitEvents);
        mUnitEvents.Clear();
        if (!UnitTemplate || !EmptyTemplate || !ListParent || SceneBattle.Instance.OrNull()?.Battle is not { } battle) return;
        mSubUnitLists.Clear();
        mSubUnitLists.AddRange(battle.Player.Where(unit => unit is not null &&
            !unit.IsUnitFlag(EUnitFlag.CreatedBreakObj) && !unit.IsUnitFlag(EUnitFlag.IsDynamicTransform) &&
            !battle.StartingMembers.Contains(unit)));
        for (int i = 0; i < SUB_UNIT_MAX; i++) mUnitEvents.Add(CreateItem(i < mSubUnitLists.Count ? mSubUnitLists[i] : null));
    }

    protected override void Start()
    {
        if (UnitTemplate)
        {
            UnitTemplate!.GameObject.SetActive(false);
            if (!ListParent) ListParent = UnitTemplate.Transform.Parent as RectTransform;
        }
        GameUtility.SetGameObjectActive(EmptyTemplate, false);
        Refresh();
    }

    private ListItemEvents CreateItem(Unit? unit)
    {
        var row = Objects.Copy(unit is null ? EmptyTemplate! : UnitTemplate!, ListParent);
        if (unit is not null)
        {
            DataSource.Bind(row.GameObject, unit);
            bool ready = !unit.IsDead && unit.IsEntry && unit.IsSub;
            foreach (var control in row.AllInChildren<Selectable>(inactive: true)) control.Interactable = ready;
            row.OnSelect = o =>
            {
                if (DataSource.FindDataOfClass<Unit>(o, null) is { } chosen) OnSelectUnit?.Invoke(chosen);
            };
        }
        row.GameObject.SetActive(true);
        return row;
    }
}
