/*
 * Gathers extension methods that fill reward tiles, ranks, labels and pull-downs, so that the
 * guild screens show them alike. Rewards from a table and gifts from the server end in the same
 * tiles. The pull-downs all go through Offer and work by index: the caller keeps the list behind
 * the choices and looks up the selection there.
 */
namespace VIDA;

/// <summary>Ways of filling widgets that many screens of the guild need.</summary>
internal static class GuildWidgets
{
    /// <summary>A tile for each reward.</summary>
    public static void ShowRewards(this GameObject template, IEnumerable<(RaidRewardType Type, string Iname, int Num)>? rewards) =>
        template.Repeat(rewards, static (tile, reward) =>
        {
            var icon = tile.Get<RewardListItem>()!;
            icon.CreateRewardIcon(reward.Iname, reward.Type, reward.Num);
            // Only an emblem needs the steps below. Its picture comes from the master data, or is
            // sought under the iname itself if there is no entry.
            if (reward.Type != RaidRewardType.GuildEmblem || !icon.RewardEmblem) return;
            GuildManager.ShowEmblem(icon.RewardEmblem!.Get<Image>(), GameManager.Instance.MasterParam.GetGuildEmbleme(reward.Iname)?.Image ?? reward.Iname);
            icon.RewardEmblem!.SetActive(true);
        });

    /// <summary>The same for what the server has just given.</summary>
    public static void ShowRewards(this GameObject template, IEnumerable<Json_Gift>? gifts) => template.ShowRewards(gifts?.Select(static gift =>
        gift.gold > 0 ? (RaidRewardType.Gold, "", gift.gold) : gift.coin > 0 ? (RaidRewardType.Coin, "", gift.coin) : (KindOf(gift), gift.iname, gift.num)));

    /// <summary>
    /// Matches the two enums by the name of their members, not by number. A gift that isn't
    /// recognised, or whose type has no namesake, counts as an item.
    /// </summary>
    private static RaidRewardType KindOf(Json_Gift gift) => GiftRecieveItemData.Of(gift.iname, gift.num) switch
    {
        { emblem: not null } => RaidRewardType.GuildEmblem,
        { } thing when Enum.TryParse(thing.type.ToString(), out RaidRewardType kind) => kind,
        _ => RaidRewardType.Item,
    };

    public static void ToTop(this ScrollView list)
    {
        // Ends a scroll that is still running, which could otherwise carry the list away from the
        // top again.
        list.Stop();
        list.Content!.AnchoredPosition = default;
    }

    /// <summary>
    /// The position runs from 1 at the top to 0 at the bottom, so the product is roughly a distance
    /// to the end. With a content height of 2000, 0.004 gives 8 and is near; 0.01 gives 20 and
    /// isn't.
    /// </summary>
    public static bool IsNearEnd(this ScrollView list) => list.VerticalPosition * list.Content!.Rect.Height < 10;

    public static string Places(int first, int last) => first == last ? $"{first}" : $"{first}–{last}";

    /// <summary>Rewards as the window of received things shows them. An emblem goes to the guild.</summary>
    public static RewardData Sum(IEnumerable<(RaidRewardType Type, string Iname, int Num)> rewards)
    {
        var (sum, master) = (new RewardData(), GameManager.Instance.MasterParam);
        foreach (var (type, iname, num) in rewards)
        {
            switch (type)
            {
                case RaidRewardType.Gold: sum.Gold += num; break;
                case RaidRewardType.Coin: sum.Coin += num; break;
                case RaidRewardType.Item: sum.AddRewardItems(master.GetItemParam(iname), num); break;
                case RaidRewardType.Award or RaidRewardType.Unit: sum.AddReward(GiftRecieveItemData.Of(iname, 1)); break; // each is one, whatever number the table has
                // Takes all remaining kinds. An emblem matches no case and so is left out of the
                // sum.
                case not RaidRewardType.GuildEmblem: sum.AddReward(GiftRecieveItemData.Of(iname, num)); break;
            }
        }
        return sum;
    }

    /// <summary>The first places have a medal; the others have their number.</summary>
    public static void ShowRank(this ImageArray medal, Label number, int rank)
    {
        // The last image serves all ranks without a medal. With four images, ranks 1 to 3 take
        // images 0 to 2 and no number, while rank 4 and beyond take image 3 with their number. At
        // least one image is needed, or Clamp throws.
        medal.ImageIndex = Math.Clamp(rank - 1, 0, medal.Images.Length - 1);
        number.Text = rank < medal.Images.Length ? "" : LocalizedText.Get("sys.GVG_RANKING_RANK", rank);
    }

    public static void Show(this Label label, long number) => label.Text = Written.Number(number);

    /// <summary>A span by a text that takes its hours, minutes and seconds.</summary>
    public static void Show(this Label label, string format, TimeSpan span)
    {
        // A time that has run out shows as zero. Whole days go into the hours: one day, two hours
        // and five minutes give 26, 5 and 0.
        if (span < TimeSpan.Zero) span = TimeSpan.Zero;
        label.Text = LocalizedText.Get(format, (int)span.TotalHours, span.Minutes, span.Seconds);
    }

    public static void Offer(this Pulldown pulldown, IEnumerable<string> choices, int chosen)
    {
        pulldown.ClosePulldown(se: false);
        pulldown.ClearItems();
        foreach (var (i, choice) in choices.Index()) pulldown.AddItem(choice, i);
        // Callers pass what FindIndex gave them, so -1 for not found becomes the first choice.
        pulldown.Selection = Math.Max(chosen, 0);
    }

    /// <summary>Offers the levels that a guild can ask for, and answers the level behind each choice.</summary>
    public static List<int> OfferLevels(this Pulldown pulldown, int min, int step, int wanted)
    {
        var table = GuildData.CreateConditionsLvTable(min, step);
        List<int> levels = [.. table.Keys];
        // Picks the first level that is high enough: with 0, 50 and 70 on offer, a wanted 60
        // selects 70. A wanted level above them all falls back to the first choice.
        pulldown.Offer(table.Values, levels.FindIndex(level => level >= wanted));
        return levels;
    }

    /// <summary>
    /// A policy is known by its sval, a range by its lower end. If several choices fit, the last is
    /// selected; if none does, Offer takes the first.
    /// </summary>
    public static void OfferFilter(this Pulldown pulldown, eGuildSearchFilterTypes type, int wanted) => pulldown.Offer(
        ChoicesOf(type).Select(static choice => choice.name),
        Array.FindLastIndex(ChoicesOf(type), choice => (type == eGuildSearchFilterTypes.Policy ? choice.sval : choice.sval_min) == wanted));

    /// <summary>
    /// Gives an empty array if the master data has no such filter, so callers needn't check for
    /// null.
    /// </summary>
    public static GuildSearchFilterConditionParam[] ChoicesOf(eGuildSearchFilterTypes type) => GameManager.Instance.MasterParam.FindGuildSearchFilter(type)?.condtions ?? [];
}
