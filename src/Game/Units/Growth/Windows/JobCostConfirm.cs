namespace VIDA;

/// <summary>Asks before a job's slots are filled at once, and shows what that takes from the bag and the purse.</summary>
public abstract class JobCostConfirm : Popup
{
    public Label AllEquipConfirm, CostText;
    public GameObject NoGoldWarningText;
    public GrowthRow ListItem;

    /// <summary>For what takes the place of missing pieces.</summary>
    public CommonConvertItem CommonListItem;
    public VIDA_Button YesButton;

    private UnitData mCurrentUnit;

    protected NeedEquipItemList NeedEquipList { get; set; } = new();

    private Action? OnAllEquipAccept { get; set; }
    private NeedEquipItemDictionary? Souls => NeedEquipList.CommonNeedNum.GetValueOrDefault(CommonConvertItem.SoulType);
    private bool IsSoul => Souls != null;

    /// <summary>A job that takes the place of another is begun only after one more question.</summary>
    public static void ConfirmClassChange(UnitData unit, Action accept)
    {
        if (unit.IsJobAvailable(unit.JobIndex)) accept();
        else if (unit.GetBaseJob(unit.CurrentJobId) is { } former)
            UIUtility.ConfirmBox(LocalizedText.Get("sys.CONFIRM_CLASSCHANGE", former.Name, unit.CurrentJob!.Name, former.Rank), _ => accept(), null);
    }

    /// <summary>Says that the shine on a job's equipment ends with its rank, and what comes back of the polish. Empty if nothing is polished.</summary>
    public static string ShineEnds(JobData job)
    {
        if (!Array.Exists(job.Equips, static equip => equip.IsEquiped() && equip.Exp > 0)) return "";
        var back = job.Equips.SelectMany(static equip => equip.GetReturnItemList() ?? []).GroupBy(static item => item.Param!.name, static item => item.Num);
        string listed = string.Join(", ", back.Select(static item => $"{item.Sum()} × {item.Key}"));
        return LocalizedText.Get("sys.UE_SHINE_ENDS") + (listed == "" ? "" : LocalizedText.Get("sys.UE_SHINE_BACK", listed));
    }

    protected void Offer(UnitData unit, string question, Dictionary<string, int>? consumed, int cost, Action accept)
    {
        var items = (consumed ?? []).Select(static stack => (Item: Hub.MasterParam.GetItemParam(stack.Key), Num: stack.Value));
        if (NeedEquipList.IsEnoughCommon() && Souls is { CommonItemParam: { } soul }) items = items.Append((soul, Souls.NeedPicec));
        ListItem.Repeat(items.Where(static stack => stack.Item != null), static (row, stack) => row.Show(stack.Item!, stack.Num));
        CommonListItem.RepeatFor(NeedEquipList);
        AllEquipConfirm.Text = question;
        CostText.Text = Written.Number(cost);
        YesButton.Interactable = Player.Gold >= cost;
        NoGoldWarningText.SetActive(Player.Gold < cost);
        (mCurrentUnit, OnAllEquipAccept) = (unit, accept);
    }

    protected override void Awake()
    {
        base.Awake();
        BindClosing(YesButton, OnAllAccept);
    }

    private void OnAllAccept() => ConfirmClassChange(mCurrentUnit, OnNeedEquip);

    private void OnNeedEquip()
    {
        if (!NeedEquipList.IsEnoughCommon())
        {
            OnAllEquipAccept?.Invoke();
            return;
        }
        string key = IsSoul ? "sys.COMMON_EQUIP_CHECK_SOUL" : "sys.COMMON_EQUIP_CHECK";
        UIUtility.ConfirmBox(LocalizedText.Get(key, NeedEquipList.GetCommonItemListString()), _ => OnAllEquipAccept?.Invoke(), null);
    }
}

/// <summary>For those slots that can be filled, when not all can.</summary>
public class UnitJobEquipConfirm : JobCostConfirm
{
    /// <summary>What a learnt job wears stays on.</summary>
    public GameObject RankMaxEquipAttention;

    public void Init(UnitData unit, Action accept)
    {
        var job = unit.CurrentJob!;
        RankMaxEquipAttention.SetActive(job.Rank != 0);
        var (cost, fillable) = (0, new bool[job.Equips.Length]);
        Dictionary<string, int>? consumed = null;
        job.GetAllEquipOnly(unit, ref cost, ref consumed, ref fillable, NeedEquipList);
        // Each piece that is missing may say that it can be made, but they share their materials.
        int possible = fillable.Count(static can => can);
        bool isAll = possible == job.Equips.Count(static equip => equip.IsValid() && !equip.IsEquiped());
        Offer(unit, LocalizedText.Get(isAll ? "sys.UNIT_ALLEQUIP_ONLYCONFIRM" : "sys.UE_EQUIP_SOME_CONFIRM", possible), consumed, cost, accept);
    }
}

/// <summary>For all slots and the rank behind them, or for as many ranks as the bag allows.</summary>
public class UnitJobRankUpConfirm : JobCostConfirm
{
    public GrowthRow JobInfo;

    /// <summary>Which materials the rank after that lacks.</summary>
    public Label NextRank;
    public ShelfWay ShopHasIt;

    /// <param name="isEquips">The rank that is reached gets its equipment too.</param>
    public delegate void Accept(int targetRank, bool isEquips, bool isCommon);

    /// <param name="reload">The bag has changed.</param>
    public void Init(UnitData unit, bool isAllIn, Accept accept, Action reload)
    {
        NeedEquipList = new();
        var job = unit.CurrentJob!;
        var (cost, target, canMaster, canMax, cap) = (0, 0, false, false, unit.GetJobRankCap());
        Dictionary<string, int>? consumed = null;
        job.CanAllEquip(unit, ref cost, ref consumed, ref target, ref canMaster, ref canMax, isAllIn ? null : NeedEquipList, isAllIn);
        target = Math.Min(cap, Math.Max(target, job.Rank + 1));
        JobInfo.Show(job.Param, LocalizedText.Get("sys.UE_RANK_TARGET", target, cap));
        string question = !unit.IsJobAvailable(unit.JobIndex) ? "sys.UNIT_ALLEQUIP_CHANGE_CONFIRM"
            : job.Rank == 0 ? "sys.UNIT_ALLEQUIP_UNLOCK_CONFIRM"
            : target == job.Rank ? "sys.UNIT_ALLEQUIP_ONLYCONFIRM"
            : target > job.Rank + 1 ? "sys.UE_ALLEQUIP_FAR_CONFIRM"
            : "sys.UNIT_ALLEQUIP_CONFIRM";
        string shine = target > job.Rank ? ShineEnds(job) : "";
        Offer(unit, $"{LocalizedText.Get(question)} {shine}".TrimEnd(), consumed, cost, () => accept(target, canMax || job.Rank == cap, NeedEquipList.IsEnoughCommon()));
        if (target >= cap || !job.IsActivated || NeedEquipList.IsEnoughCommon()) ShopHasIt.GameObject.SetActive(false); // substitutes have lines of their own
        else NextRank.Text = ShopHasIt.ShowFor(unit, target, () =>
        {
            Init(unit, isAllIn, accept, reload);
            reload();
        });
    }
}
