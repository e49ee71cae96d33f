using System.Globalization;

namespace VIDA;

/// <summary>One group of missions to choose: its name or banner, how many are reached, and how long it lasts.</summary>
public class TrophyRecordTab : Component
{
    public GameObject? Badge, Cursor;
    public Image? Body, Banner;
    public Label? Text, comp_trophy_count_text, total_trophy_count_text, remaining_time_text;
    public GameObject? time_object;

    public TrophyCategoryData? CategoryData { get; private set; }
    public int Index { get; private set; }
    public int HashCode => CategoryData!.Param.hash_code;

    public void Init(string title, Sprite? banner)
    {
        GameObject.SetActive(true);
        GameUtility.SetText(Text, title);
        bool hasBanner = Banner && banner is not null;
        if (hasBanner) Banner!.Sprite = banner;
        GameUtility.SetGameObjectActive(Banner, hasBanner);
        Body.OrNull()?.Enabled = !hasBanner;
    }

    public void Setup(int index) => Index = index;

    public void SetCategoryData(TrophyCategoryData data) => CategoryData = data;

    public void SetCursor(bool on) => GameUtility.SetGameObjectActive(Cursor, on);

    public void RefreshDisplayParam()
    {
        var (states, category) = (CategoryData!.Trophies, CategoryData.Param);
        int completed = states.Count(static state => state.IsCompleted);
        GameUtility.SetText(comp_trophy_count_text, Capped(completed));
        GameUtility.SetText(total_trophy_count_text, Capped(states.Count));
        GameUtility.SetGameObjectActive(Badge, completed > 0);
        // Once the time is over, rewards can still be collected for a while.
        string? left = category.RemainingText(category.PlayersEnd) ?? category.RemainingText(category.AddTimeSpan(category.PlayersEnd, category.GetGraceRewardSpan()));
        GameUtility.SetText(remaining_time_text, left ?? "");
        GameUtility.SetGameObjectActive(time_object, left != null);

        static string Capped(int count) => Math.Min(count, TrophyList.CREATE_CHILD_COUNT).ToString(CultureInfo.InvariantCulture);
    }
}
