/*
 * Turns materials from the bag into experience for the pieces that a job wears. Init picks a slot
 * and builds the rows; the counters and the max and clear buttons then change the num of each
 * EnhanceMaterial, and RefreshData redraws the window from those numbers. OnEnhance sends the
 * choice for one slot, while AllEquipmentEnhance plans over the worn pieces and asks for
 * confirmation first. Both end in Send, which blocks touches during the request and rebuilds the
 * list after the answer.
 */
namespace VIDA;

/// <summary>Polishes what a job wears with materials from the bag: one piece with a choice of the player's, or all at once.</summary>
public class EnhanceEquipDetailWindow : Popup
{
    public const string ALL_EQUIPENHANCE_UI_PATH = "UI/EquipEnhanceConfirmWindow";

    /// <summary>
    /// Send shows these as a message and rebuilds the list, instead of treating them as a failed
    /// request.
    /// </summary>
    private static readonly Network.EErrCode[] Refusals =
    [
        Network.EErrCode.NoJobEnforceEquip, Network.EErrCode.NoEquipEnforce, Network.EErrCode.ForceMax, Network.EErrCode.MaterialShort,
        Network.EErrCode.EnforcePlayerLvShort,
    ];

    public GrowthRow EquipmentTemplate;
    public UnitLevelUpListItem ItemTemplate;
    public StatusListItem ParamUpTemplate;
    public Label TxtName, TxtRank, TxtCost, TxtComment;
    public Slider Gauge;
    public VIDA_Button BtnEnhance, BtnAllEnhance, BtnMax, BtnClear;

    private long mUnitID;
    private int mJobIndex, mSlot;
    private List<EnhanceMaterial> mEnhanceMaterials = [];
    /// <summary>
    /// Row and material at the same index belong together, so both lists are rebuilt together in
    /// CreateItemList.
    /// </summary>
    private List<UnitLevelUpListItem> mRows = [];

    /// <summary>
    /// Looked up anew at each use, so no job or piece from before an answer is kept.
    /// </summary>
    private JobData Job => Player.FindUnitDataByUniqueID(mUnitID)!.Jobs![mJobIndex];
    private EquipData Equip => Job.Equips[mSlot];
    private List<EnhanceMaterial> Chosen => mEnhanceMaterials.FindAll(static material => material.num > 0);
    /// <summary>
    /// The max button and polishing everything spend only these; other materials are used only when
    /// the player picks them.
    /// </summary>
    private List<EnhanceMaterial> Polish => mEnhanceMaterials.FindAll(static material => material.item.ItemType == EItemType.ExpUpEquip);

    public void Init(long unitID, int jobIndex)
    {
        (mUnitID, mJobIndex) = (unitID, jobIndex);
        // True ranks above false, so this takes the first worn piece with room left, or the first
        // worn piece if all are full. At least one piece must be worn, as MaxBy throws on an empty
        // sequence of tuples.
        mSlot = Job.Equips.Index().Where(static slot => slot.Item.IsEquiped()).MaxBy(static slot => RoomOf(slot.Item) > 0).Index;
        Bind(BtnEnhance, OnEnhance);
        Bind(BtnAllEnhance, AllEquipmentEnhance);
        Bind(BtnMax, OnMaxMaterial);
        Bind(BtnClear, () => OnSelectEquipment(mSlot));
        CreateItemList();
    }

    /// <summary>
    /// Experience still missing up to the rank cap, and zero once the cap is reached.
    /// </summary>
    private static int RoomOf(EquipData equip) => Math.Max(0, equip.GetNeedExp(equip.GetRankCap()) - equip.Exp);

    private static int PointsOf(IEnumerable<EnhanceMaterial> materials) => materials.Sum(static material => material.num * material.item.Param!.enhace_point);

    private static int CostOf(EquipData equip, List<EnhanceMaterial> materials)
    {
        int scale = equip.GetEnhanceCostScale(), overflow = PointsOf(materials) - RoomOf(equip);
        int cost = materials.Sum(material => material.num * EquipPolish.Price(material.item.Param!.enhace_cost, scale));
        // Points beyond the cap change the price: 500 points into a room of 430 pass an overflow
        // of 70 to GetJustCost. The result is kept from falling below zero.
        if (overflow > 0) cost += EquipPolish.GetJustCost(scale, materials.ConvertAll(static m => (m.item.Param!.enhace_cost, m.item.Param.enhace_point)), overflow);
        return Math.Max(cost, 0);
    }

    private static int RanksGained(EquipData equip, List<EnhanceMaterial> materials) => equip.CalcRankFromExp(equip.Exp + PointsOf(materials)) - equip.Rank;

    private void CreateItemList()
    {
        // Polish comes first, then guild materials, then the rest, each group from the most points
        // down. Polish keeps this order when it is handed to EquipPolish.Fill.
        mEnhanceMaterials = [.. Player.Items
            .Where(static item => item is { Num: > 0, Param: { is_valuables: false, enhace_point: > 0 } } && item.CheckEquipEnhanceMaterial())
            .OrderBy(static item => item.ItemType switch { EItemType.ExpUpEquip => 0, EItemType.ExpGuildFacility => 1, _ => 2 })
            .ThenByDescending(static item => item.Param!.enhace_point).Select(static item => new EnhanceMaterial { item = item })];
        mRows = ItemTemplate.Repeat(mEnhanceMaterials, (row, material) =>
        {
            row.Item.Show(material.item.Param!, material.item.Num);
            GameUtility.SetText(row.Item.Detail, LocalizedText.Get("sys.UE_POLISH_VALUE", material.item.Param!.enhace_point));
            row.Count.OnChange = count =>
            {
                // Set to zero first so that Chosen counts only the other materials. With a room of
                // 100 and 60 points chosen elsewhere, 40 remain, which allows two pieces of 30
                // points.
                material.num = 0;
                material.num = Math.Clamp(count, 0, MostOf(material, RoomOf(Equip) - PointsOf(Chosen)));
                RefreshData();
            };
        });
        OnSelectEquipment(mSlot);
    }

    /// <summary>
    /// Rounds up so that the last piece may overshoot the cap: a room of 100 takes four pieces of
    /// 30 points, if the bag holds that many. A negative room gives zero.
    /// </summary>
    private static int MostOf(EnhanceMaterial material, int room) =>
        Math.Clamp((int)Math.Ceiling((double)room / material.item.Param!.enhace_point), 0, material.item.Num);

    private void OnSelectEquipment(int slot)
    {
        mSlot = slot;
        // Choices do not carry over to another slot; the clear button relies on this by selecting
        // the current slot again.
        foreach (var material in mEnhanceMaterials) material.num = 0;
        EquipmentTemplate.Repeat(Job.Equips.Index().Where(static entry => entry.Item.IsEquiped()), (tile, entry) =>
        {
            // Ranks start at 1 but are shown from +0, hence the subtraction here and in TxtRank.
            tile.Show(entry.Item.ItemParam!, $"+{entry.Item.Rank - 1}");
            tile.Mark!.SetActive(entry.Index == slot);
            tile.OnClick(() => OnSelectEquipment(entry.Index));
        });
        RefreshData();
    }

    private void RefreshData()
    {
        var equip = Equip;
        int room = RoomOf(equip), points = PointsOf(Chosen), cost = CostOf(equip, Chosen);
        // The preview is a separate piece, so the player's own stays as it is. Its experience
        // stops at the cap even if the chosen points go beyond.
        var then = new EquipData();
        then.Setup(equip.ItemID);
        then.Equip(equip.ItemID!, equip.UniqueID, equip.Exp + Math.Min(points, room));
        // This limit is for the whole room; the row's OnChange takes off what the other materials
        // already fill.
        foreach (var (row, material) in mRows.Zip(mEnhanceMaterials)) row.Count.Show(material.num, MostOf(material, room), points < room);
        TxtName.Text = equip.ItemParam!.name;
        TxtRank.Text = LocalizedText.Get("sys.UE_POLISH_RANK", then.Rank - 1, equip.GetRankCap() - 1);
        // The full gauge is the experience at the rank cap, not at the next rank: 300 experience
        // with a room of 700 and 200 points chosen gives 0.5.
        Gauge.Value = (float)then.Exp / (equip.Exp + room);
        ParamUpTemplate.RepeatFor(equip, then);
        TxtCost.Text = Written.Number(cost);
        TxtComment.Text = LocalizedText.Get(room == 0 ? "sys.DIABLE_ENHANCE_RANKCAP_MESSAGE" : cost > Player.Gold ? "sys.GOLD_NOT_ENOUGH" : "sys.UE_POLISH_HINT");
        // Points that do not reach the next rank leave the button off.
        BtnEnhance.Interactable = then.Rank > equip.Rank && cost <= Player.Gold;
        BtnMax.Interactable = points < room && Polish.Count > 0;
        BtnClear.Interactable = points > 0;
        BtnAllEnhance.Interactable = Polish.Count > 0 && Job.Equips.Any(static other => other.IsEquiped() && RoomOf(other) > 0);
    }

    private void OnMaxMaterial()
    {
        // Materials picked by hand are dropped too, and the whole room is filled with polish
        // alone.
        foreach (var material in mEnhanceMaterials) material.num = 0;
        int[] counts = EquipPolish.Fill(RoomOf(Equip), Polish.ConvertAll(static material => (material.item.Param!.enhace_point, material.item.Num)));
        foreach (var (material, count) in Polish.Zip(counts)) material.num = count;
        RefreshData();
    }

    private void OnEnhance()
    {
        // Asks first when a chosen material has a rarity above 1 or is of the Material type.
        if (!Chosen.Exists(static material => material.item.Rarity > 1 || material.item.ItemType == EItemType.Material)) Request();
        else UIUtility.ConfirmBox(LocalizedText.Get("sys.ENHANCE_ITEM_RARITY_CAUTION"), _ => Request(), null);

        void Request() => Send(RanksGained(Equip, Chosen), answer =>
            new ReqEquipExpAdd(Job.UniqueID, mSlot, Chosen.Select(static material => KeyValuePair.Create(material.item.ItemID!, material.num)), answer));
    }

    private void AllEquipmentEnhance()
    {
        var polish = Polish;
        int[] used = new int[polish.Count];
        var (cost, ranks) = (0, 0);
        foreach (var equip in Job.Equips.Where(static equip => equip.IsEquiped()))
        {
            // What earlier pieces took is no longer on offer: if the first uses 6 of 10, the
            // second can have at most 4.
            int[] counts = EquipPolish.Fill(RoomOf(equip), [.. polish.Select((material, i) => (material.item.Param!.enhace_point, material.item.Num - used[i]))]);
            List<EnhanceMaterial> taken = [.. polish.Zip(counts, static (material, count) => new EnhanceMaterial { item = material.item, num = count })];
            (cost, ranks) = (cost + CostOf(equip, taken), ranks + RanksGained(equip, taken));
            used = [.. used.Zip(counts, static (a, b) => a + b)];
        }
        if (Open<EquipEnhanceConfirmWindow>(ALL_EQUIPENHANCE_UI_PATH, this) is not { } confirm) return;
        // The request carries only the job's id. The counts planned here serve the window, and the
        // ranks go to OnSoubiPowerUp after success.
        confirm.Show(polish.Select(static material => material.item.Param!).Zip(used), () => Send(ranks, answer => new ReqAllEquipExpAdd(Job.UniqueID, answer)));
        confirm.SetupCost(cost);
    }

    private void Send(int ranks, Func<Network.ResponseCallback, WebAPI> request)
    {
        var touches = Window.Get<CanvasGroup>()!;
        // Keeps a second request from being started by touch while this one is under way.
        touches.BlocksRaycasts = false;
        // Kept from before the request, so that the gold spent can be worked out once the answer
        // has changed the purse.
        int gold = Player.Gold;
        Network.RequestAPI(request(www =>
        {
            string refusal = Network.ErrMsg ?? "";
            if (GrowthAnswer.Swallow(Refusals))
            {
                UIUtility.SystemMessage(refusal, null);
            }
            else
            {
                if (!GrowthAnswer.Apply(www)) return;
                Player.OnSoubiPowerUp(ranks);
                AnalyticsManager.TrackGoldUse(gold - Player.Gold, "Enhance Equip");
                MySound.Instance.PlaySEOneShot("SE_0014");
            }
            // The window may have gone while waiting; the player's data is already updated, and
            // only the redrawing is skipped.
            if (!this) return;
            touches.BlocksRaycasts = true;
            CreateItemList();
        }));
    }
}

/// <summary>What polishing everything takes.</summary>
public class EquipEnhanceConfirmWindow : ItemStacksWindow
{
    public Label mCostText;
    public GameObject mCostErrorObj;

    /// <summary>
    /// Gold equal to the cost is enough: 500 against 500 hides the error and leaves the button on.
    /// </summary>
    public void SetupCost(int cost)
    {
        mCostText.Text = Written.Number(cost);
        mCostErrorObj.SetActive(Player.Gold < cost);
        DecideButton!.Interactable = Player.Gold >= cost;
    }
}
