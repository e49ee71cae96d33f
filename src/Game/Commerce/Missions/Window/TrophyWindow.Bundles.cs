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
                AddMilestones(groups, bundle.master.BundleMilestones!, RecordJson.Read<JSON_BundleTrophy>(mJsonFileData));
            }
            catch (Exception e)
            {
                DebugUtility.LogException(e);
            }
        }
    }

    /// <summary>The missions of the file stand for the levels, in their order.</summary>
    private static void AddMilestones(OrderedDictionary<int, TrophyCategoryData> groups, List<BundleParam.BundleRankInfo> steps, JSON_BundleTrophy file)
    {
        TrophyCategoryParam? category = null;
        foreach (var json in file.categories)
        {
            category = new();
            category.Deserialize(json);
            category.name = MasterText.Get(GameUtility.Config_Language!, json.name);
            groups[category.hash_code] = new(category);
        }
        foreach (var (json, step) in file.trophies.Zip(steps))
        {
            var mission = new TrophyParam();
            if (step.state == MilestoneState.Claimed || !mission.Deserialize(json) || !groups.TryGetValue(mission.category_hash_code, out var group)) continue;
            (mission.CategoryParam, mission.Objectives[0].ival, mission.Coin) = (category!, step.rank, step.coinReward);
            mission.Name = MasterText.Get(GameUtility.Config_Language!, json.name);

            // One that has no count is never complete, whatever the player's level.
            var state = new TrophyState { Count = new int[step.state == MilestoneState.ReadyToClaim ? 1 : 0] };
            state.Setup(mission, new JSON_TrophyProgress { iname = mission.iname, pts = [mission.Objectives[0].RequiredCount] });
            group.AddTrophy(state);
        }
    }
}

/// <summary>The groups and missions that stand for a bundle's levels.</summary>
public class JSON_BundleTrophy
{
    public JSON_TrophyParam[] trophies = [];
    public JSON_TrophyCategoryParam[] categories = [];
}
