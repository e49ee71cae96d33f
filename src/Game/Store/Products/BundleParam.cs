namespace VIDA;

public enum BundleItem { None, Item, Unit, Artifact, ConceptCard }

public enum MilestoneState { Locked, ReadyToClaim, Claimed }

/// <summary>Things that are sold together.</summary>
public partial class BundleParam : ProductParam
{
    public long EndDate { get; private set; }
    public List<BundleItemInfo> Contents { get; private set; } = [];

    /// <summary>The purchases that are left.</summary>
    public int PurchaseLimit { get; private set; }
    public string? IconImage { get; private set; }
    public int DisplayOrder { get; private set; }
    public int Discount { get; private set; }
    public bool IsFree { get; private set; }
    public string? Receipt { get; private set; }
    public bool IsHideDays { get; private set; }
    public bool Purchased { get; private set; }
    public bool IsLocked { get; private set; }
    public int LevelToUnlock { get; private set; } = -1;

    /// <summary>Coins that its buyer claims later, level by level.</summary>
    public List<BundleRankInfo>? BundleMilestones { get; private set; }
    public bool HasMilestoneReward => BundleMilestones != null;
    public int NumOfMilestones => BundleMilestones?.Count ?? 0;
    public int NumOfCompletedMilestones => BundleMilestones?.Count(static step => step.state == MilestoneState.Claimed) ?? 0;

    public bool Deserialize(JSON_BundleParam? json)
    {
        if (json == null) return false;
        ProductId = json.product_id;
        Platform = json.platform;
        ParentTab = json.tab;
        Name = json.name ?? "";
        Description = json.description ?? "";
        (AdditionalPaidCoin, AdditionalFreeCoin, Discount) = (json.additional_paid_coin, json.additional_free_coin, json.discount);
        EndDate = json.end_date;
        IconImage = json.image;
        DisplayOrder = json.display_order;
        Receipt = json.receipt;
        Purchased = json.state == 1;
        IsFree = MathF.Abs(json.price) < 1e-6f;
        IsHideDays = json.hide_days != 0;
        IsLocked = json.status == 1;
        (LevelToUnlock, PurchaseLimit) = (IsLocked ? json.condition_value : -1, json.max_purchase_limit - json.purchase_count);
        BundleMilestones = json.details?.ranks?.Select(static step => new BundleRankInfo(step.rank, step.rewards?.coin ?? 0) { state = (MilestoneState)step.status })
            .ToList();
        JSON_BundleItemInfo[]?[] kinds = [json.contents?.items, json.contents?.units, json.contents?.artifacts, json.contents?.concept_card];
        Contents =
        [
            .. kinds.SelectMany(static (lines, kind) => (lines ?? []).OfType<JSON_BundleItemInfo>()
                .Select(line => new BundleItemInfo(line.iname, line.num, line.priority, BundleItem.Item + kind))).OrderBy(static line => line.Priority),
        ];
        return true;
    }

    public sealed record BundleItemInfo(string Name, int Quantity, int Priority, BundleItem ItemType);

    public sealed record BundleRankInfo(int rank, int coinReward)
    {
        public MilestoneState state { get; set; }
    }
}

public class BundleParamResponse
{
    public List<BundleParam> bundles { get; } = [];
    public List<BundleParam> freeBundles { get; } = [];
    public List<BundleParam> bundles_all { get; } = [];

    public bool Deserialize(JSON_BundleParamResponse? json)
    {
        if (json?.bundles == null) return true;
        foreach (var list in new[] { bundles, freeBundles, bundles_all }) list.Clear();
        if (!Read(json.bundles, bundle => bundle.IsFree ? freeBundles : bundles) || !Read(json.bundles_all ?? [], _ => bundles_all)) return false;
        GameManager.Instance.Player.SetBundleParam(bundles, freeBundles);
        return true;
    }

    private static bool Read(JSON_BundleParam[] rows, Func<BundleParam, List<BundleParam>> listOf)
    {
        foreach (var row in rows)
        {
            var bundle = new BundleParam();
            if (!bundle.Deserialize(row)) return false;
            listOf(bundle).Add(bundle);
        }
        return true;
    }
}

public class JSON_BundleParamResponse
{
    public JSON_BundleParam[]? bundles, bundles_all;
}

public class JSON_BundleParam
{
    public string product_id = "";
    public string? platform, image, tab, receipt;
    [Words] public string? name, description;
    public int additional_paid_coin, additional_free_coin, enabled, display_order, max_purchase_limit, purchase_count;
    public int available_days_for_new_player, state, discount, hide_days, status, condition_value;
    public long start_date, end_date;
    public float price;
    public JSON_BundleContents? contents;
    public JSON_BundleDetails? details;
}

public class JSON_BundleContents
{
    public JSON_BundleItemInfo[]? items, units, artifacts, concept_card;
}

public class JSON_BundleItemInfo
{
    public string iname = "";
    public int num, priority;
}

public class JSON_BundleDetails
{
    public JSON_BundleRank[]? ranks;
}

public class JSON_BundleRank
{
    public int rank, status;
    public JSON_RewardInfo? rewards;

    public class JSON_RewardInfo
    {
        public int coin;
    }
}

public class JSON_BundleRankReward
{
    public int current_paid_coin, current_free_coin, current_common_coin, additional_paid_coin, additional_free_coin, additional_common_coin;
    public JSON_BundleDetails? details;
}
