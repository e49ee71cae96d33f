namespace VIDA;

/// <summary>The cards that the player has won in this game.</summary>
[Pin(1, "Initialize", PinTypes.Input)]
public class DrawCardGetItemList : Screen
{
    public Transform mItemIconTemplate;

    private int mShown;

    public override void Activated(int pinID)
    {
        if (pinID == 1) Refresh();
    }

    /// <returns>The last of the cards that were not shown yet.</returns>
    public virtual Transform? Refresh()
    {
        var added = DrawCardParam.RewardDrawCardList.Skip(mShown).Select(card => mItemIconTemplate.AddCopy(icon => DataSource.Bind(icon.GameObject, card))).ToList();
        mShown += added.Count;
        return added.LastOrDefault();
    }
}
