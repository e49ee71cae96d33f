namespace VIDA;

// What a bought bundle pays at each level stands among the missions, in a group of its own.
public partial class TrophyWindow
{
    /// <summary>The group of those levels.</summary>
    public const string BundleLevels = "BUNDLE_A_MILESTONE";

    private const string mJsonTempFilePath = "Data/BundleMilestones";

    private string? mJsonFileData;

    private void LoadBundleMilestones(OrderedDictionary<int, TrophyCategoryData> groups)
    {
        if (string.IsNullOrEmpty(mJsonFileData)) mJsonFileData = AssetManager.LoadTextData(mJsonTempFilePath);
        if (string.IsNullOrEmpty(mJsonFileData)) return;
        foreach (var bundle in PaymentManager.Instance.GetBundles(false).Where(static bundle => bundle.master is { Purchased: true, HasMilestoneReward: true }))
        {
            try
            {
                AddMilestones(groups, bundle.master, RecordJson.Read<JSON_BundleTrophy>(mJsonFileData));
            }
            catch (Exception e)
            {
                DebugUtility.LogException(e);
            }
        }
    }

    /// <summary>The missions of the file stand for the levels, in their order. It is laid out for one bundle, so each bundle gets groups of its own.</summary>
    internal static void AddMilestones(OrderedDictionary<int, TrophyCategoryData> groups, BundleParam bundle, JSON_BundleTrophy file)
    {
        TrophyCategoryParam? category = null;
        Dictionary<int, TrophyCategoryData> own = [];
        foreach (var json in file.categories)
        {
            category = new();
            category.Deserialize(json);
            category.name = MasterText.Get(GameUtility.Config_Language!, json.name);
            var group = own[category.hash_code] = new(category);
            category.hash_code = HashCode.Combine(category.hash_code, bundle.ProductId);
            groups[category.hash_code] = group;
        }
        foreach (var (json, step) in file.trophies.Zip(bundle.BundleMilestones!))
        {
            var mission = new BundleLevelParam(bundle.ProductId);
            if (step.state == MilestoneState.Claimed || !mission.Deserialize(json) || !own.TryGetValue(mission.category_hash_code, out var group)) continue;
            (mission.CategoryParam, mission.Objectives[0].ival, mission.Coin) = (category!, step.rank, step.coinReward);
            mission.Name = MasterText.Get(GameUtility.Config_Language!, json.name);

            // One that has no count is never complete, whatever the player's level.
            var state = new TrophyState { Count = new int[step.state == MilestoneState.ReadyToClaim ? 1 : 0] };
            state.Setup(mission, new JSON_TrophyProgress { iname = mission.iname, pts = [mission.Objectives[0].RequiredCount] });
            group.AddTrophy(state);
        }
    }
}

/// <summary>The mission that stands for one level of a bundle.</summary>
public sealed class BundleLevelParam(string bundle) : TrophyParam
{
    public string Bundle => bundle;
}

/// <summary>The groups and missions that stand for a bundle's levels.</summary>
public class JSON_BundleTrophy
{
    public JSON_TrophyParam[] trophies = [];
    public JSON_TrophyCategoryParam[] categories = [];
}
