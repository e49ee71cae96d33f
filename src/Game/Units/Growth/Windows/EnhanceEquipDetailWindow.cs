namespace VIDA;

/// <summary>Polishes what a job wears with materials from the bag: one piece with a choice of the player's, or all at once.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input)]
[Pin(PIN_IN_MAX, "Max", PinTypes.Input)]
[Pin(PIN_IN_CLEAR, "Clear", PinTypes.Input)]
[Pin(PIN_IN_CONFIRM_ALL, "全体強化確認", PinTypes.Input)]
[Pin(PIN_OUT_ENHANCE, "強化", PinTypes.Output)]
[Pin(PIN_OUT_ENHANCE_ALL, "全体強化開始", PinTypes.Output)]
public class EnhanceEquipDetailWindow : Popup
{
    public const string PATH = "UI/EnhanceEquipDetailWindow";
    public const string ALL_EQUIPENHANCE_UI_PATH = "UI/EquipEnhanceConfirmWindow";
    public const int PIN_IN_REFRESH = 1, PIN_IN_MAX = 3, PIN_IN_CLEAR = 4, PIN_IN_CONFIRM_ALL = 5, PIN_OUT_ENHANCE = 100, PIN_OUT_ENHANCE_ALL = 101;

    public GrowthRow EquipmentTemplate;
    public EnhanceEquipIconNode ItemTemplate;
    public StatusListItem ParamUpTemplate;
    public Label TxtJob, TxtName, TxtRank, TxtCost, TxtComment;
    public Slider Gauge;
    public VIDA_Button BtnJob, BtnEnhance, BtnAllEnhance, BtnMax, BtnClear;

    private long mUnitID;
    private int mJobIndex, mSlot;
    private List<EnhanceEquipIconParam> mEnhanceEquipIconParam = [];

    // All that the bag holds for it, and of these what is good for nothing else.
    private List<EnhanceMaterial> mEnhanceMaterials = [], mEnhanceItems = [];

    private JobData Job => Player.FindUnitDataByUniqueID(mUnitID)!.Jobs![mJobIndex];
    private EquipData Equip => Job.Equips[mSlot];
    private List<EnhanceMaterial> Chosen => mEnhanceMaterials.FindAll(static material => material.num > 0);

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_REFRESH:
                MySound.Instance.PlaySEOneShot("SE_0014");
                CreateItemList();
                break;
            case PIN_IN_MAX:
                OnMaxMaterial();
                break;
            case PIN_IN_CLEAR:
                OnClearMaterial();
                break;
            case PIN_IN_CONFIRM_ALL:
                AllEquipmentEnhance();
                break;
        }
    }

    /// <param name="jobIndex">If that job wears nothing, the next one shows that does.</param>
    public void Init(long unitID, int jobIndex)
    {
        (mUnitID, mJobIndex) = (unitID, jobIndex);
        Bind(BtnJob, OnJobChange);
        Bind(BtnEnhance, OnEnhance);
        ShowJob(Job.Equips.Any(static equip => equip.IsEquiped()) ? jobIndex : NextJob());
    }

    private void ShowJob(int jobIndex)
    {
        mJobIndex = jobIndex;
        mSlot = Job.Equips.Index().Where(static slot => slot.Item.IsEquiped()).MaxBy(static slot => EquipPolish.RoomOf(slot.Item) > 0).Index;
        TxtJob.Text = Job.Name!;
        BtnJob.GameObject.SetActive(NextJob() != jobIndex);
        CreateItemList();
    }

    private void OnJobChange() => ShowJob(NextJob());

    /// <summary>The next of the unit's jobs that wears anything.</summary>
    private int NextJob()
    {
        var jobs = Player.FindUnitDataByUniqueID(mUnitID)!.Jobs!;
        return Enumerable.Range(1, jobs.Length).Select(step => (mJobIndex + step) % jobs.Length)
            .First(index => jobs[index].IsActivated && jobs[index].Equips.Any(static equip => equip.IsEquiped()));
    }

    private void CreateItemList()
    {
        mEnhanceMaterials = [.. Player.Items
            .Where(static item => item is { Num: > 0, Param: { is_valuables: false, enhace_point: > 0 } } && item.CheckEquipEnhanceMaterial())
            .OrderBy(static item => item.ItemType switch { EItemType.ExpUpEquip => 0, EItemType.ExpGuildFacility => 1, _ => 2 })
            .ThenByDescending(static item => item.Param!.enhace_point)
            .Select(static item => new EnhanceMaterial { item = item })];
        mEnhanceItems = mEnhanceMaterials.FindAll(static material => material.item.ItemType == EItemType.ExpUpEquip);
        mEnhanceEquipIconParam = mEnhanceMaterials.ConvertAll(material => new EnhanceEquipIconParam { mEnhanceMaterial = material, OnSelectMaterial = OnSelectMaterial });
        ItemTemplate.Repeat(mEnhanceEquipIconParam, static (row, material) => row.SetParam(material));
        OnSelectEquipment(mSlot);
    }

    private void OnSelectMaterial(EnhanceMaterial material, int count)
    {
        material.num = 0;
        material.num = Math.Clamp(count, 0, GetEquipItemEnhanceCount(material, EquipPolish.RoomOf(Equip) - EquipPolish.PointsOf(Chosen)));
        RefreshData();
    }

    /// <summary>As many of a material as still do some good.</summary>
    private static int GetEquipItemEnhanceCount(EnhanceMaterial material, int room) =>
        Math.Clamp((int)Math.Ceiling((double)room / material.item.Param!.enhace_point), 0, material.item.Num);

    private void OnSelectEquipment(int slot)
    {
        mSlot = slot;
        EquipmentTemplate.Repeat(Job.Equips.Index().Where(static entry => entry.Item.IsEquiped()), (tile, entry) =>
        {
            tile.Show(entry.Item.ItemParam!, $"+{entry.Item.Rank - 1}");
            tile.Mark!.SetActive(entry.Index == slot);
            tile.OnClick(() => OnSelectEquipment(entry.Index));
        });
        OnClearMaterial();
    }

    private void OnClearMaterial()
    {
        foreach (var material in mEnhanceMaterials) material.num = 0;
        RefreshData();
    }

    private void RefreshData()
    {
        var equip = Equip;
        int room = EquipPolish.RoomOf(equip), points = EquipPolish.PointsOf(Chosen), cost = EquipPolish.CostOf(equip, Chosen);
        var then = new EquipData();
        then.Setup(equip.ItemID);
        then.Equip(equip.ItemID!, equip.UniqueID, equip.Exp);
        then.GainExp(Math.Min(points, room));
        foreach (var row in mEnhanceEquipIconParam) row.Refresh(GetEquipItemEnhanceCount(row.mEnhanceMaterial, room), points < room);
        TxtName.Text = equip.ItemParam!.name;
        TxtRank.Text = LocalizedText.Get("sys.UE_POLISH_RANK", then.Rank - 1, equip.GetRankCap() - 1);
        Gauge.Value = (float)then.Exp / (equip.Exp + room);
        ParamUpTemplate.RepeatFor(equip, then);
        TxtCost.Text = Written.Number(cost);
        TxtComment.Text = LocalizedText.Get(room == 0 ? "sys.DIABLE_ENHANCE_RANKCAP_MESSAGE" : cost > Player.Gold ? "sys.GOLD_NOT_ENOUGH" : "sys.UE_POLISH_HINT");
        BtnEnhance.Interactable = then.Rank > equip.Rank && cost <= Player.Gold;
        BtnMax.Interactable = points < room && mEnhanceItems.Count > 0;
        BtnClear.Interactable = points > 0;
        BtnAllEnhance.Interactable = mEnhanceItems.Count > 0 && Job.Equips.Any(static other => other.IsEquiped() && EquipPolish.RoomOf(other) > 0);
    }

    private void OnMaxMaterial()
    {
        foreach (var material in mEnhanceMaterials) material.num = 0;
        int[] counts = EquipPolish.Fill(EquipPolish.RoomOf(Equip), mEnhanceItems.ConvertAll(static material => (material.item.Param!.enhace_point, material.item.Num)));
        foreach (var (material, count) in mEnhanceItems.Zip(counts)) material.num = count;
        RefreshData();
    }

    private void OnEnhance()
    {
        bool isPrecious = Chosen.Exists(static material => material.item.Rarity > 1 || material.item.ItemType == EItemType.Material);
        if (isPrecious) UIUtility.ConfirmBox(LocalizedText.Get("sys.ENHANCE_ITEM_RARITY_CAUTION"), _ => Request(), null);
        else Request();

        void Request()
        {
            (GlobalVars.SelectedEquipData, GlobalVars.SelectedEnhanceMaterials) = (Equip, mEnhanceMaterials);
            GlobalVars.SelectedEquipmentSlot.Set(mSlot);
            Ask(PIN_OUT_ENHANCE);
        }
    }

    private void AllEquipmentEnhance()
    {
        int[] used = new int[mEnhanceItems.Count];
        var (cost, ranks) = (0, 0);
        foreach (var equip in Job.Equips.Where(static equip => equip.IsEquiped()))
        {
            int[] counts = EquipPolish.Fill(EquipPolish.RoomOf(equip), [.. mEnhanceItems.Select((material, i) => (material.item.Param!.enhace_point, material.item.Num - used[i]))]);
            List<EnhanceMaterial> taken = [.. mEnhanceItems.Zip(counts, static (material, count) => new EnhanceMaterial { item = material.item, num = count })];
            (cost, ranks) = (cost + EquipPolish.CostOf(equip, taken), ranks + EquipPolish.RanksGained(equip, taken));
            used = [.. used.Zip(counts, static (a, b) => a + b)];
        }
        if (Open<EquipEnhanceConfirmWindow>(ALL_EQUIPENHANCE_UI_PATH, this) is not { } confirm) return;
        DataSource.Bind(GameObject, ranks);
        confirm.Show(mEnhanceItems.Select(static material => material.item.Param!).Zip(used), OnAllEquipEnhanceEvent);
        confirm.SetupCost(cost);
    }

    private void OnAllEquipEnhanceEvent() => Ask(PIN_OUT_ENHANCE_ALL);

    private void Ask(int pin)
    {
        GlobalVars.SelectedUnitUniqueID.Set(mUnitID);
        GlobalVars.SelectedUnitJobIndex.Set(mJobIndex);
        Fire(pin);
    }
}

/// <summary>What polishing everything takes.</summary>
public class EquipEnhanceConfirmWindow : ItemStacksWindow
{
    public Label mCostText;
    public GameObject mCostErrorObj;

    public void SetupCost(int cost)
    {
        mCostText.Text = Written.Number(cost);
        mCostErrorObj.SetActive(Player.Gold < cost);
        DecideButton!.Interactable = Player.Gold >= cost;
    }
}
