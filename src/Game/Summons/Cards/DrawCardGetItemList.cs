namespace VIDA;

/// <summary>The cards that the player has won in this game.</summary>
[Pin(1, "Initialize", PinTypes.Input)]
public class DrawCardGetItemList : Screen
{
    public Transform mItemIconTemplate;

    private readonly List<Transform> mRewardItems = [];

    public override void Activated(int pinID)
    {
        if (pinID == 1) Refresh();
    }

    /// <summary>Adds those that are not shown yet. A new game begins without any.</summary>
    public virtual void Refresh()
    {
        var won = DrawCardParam.RewardDrawCardList;
        if (won.Count < mRewardItems.Count)
        {
            mItemIconTemplate.ClearCopies();
            mRewardItems.Clear();
        }
        foreach (var card in won.Skip(mRewardItems.Count))
            mRewardItems.Add(mItemIconTemplate.AddCopy(icon => DataSource.Bind(icon.GameObject, card)));
    }

    public GameObject? GetLastItemObject() => mRewardItems.LastOrDefault()?.GameObject;
}
