using static VIDA.Showing;

namespace VIDA;

/// <summary>The same as a strip beside the table, into which won cards fly.</summary>
public class DrawCardRewardTable : DrawCardGetItemList
{
    public Button? PopupButton;
    public float RewardItemScale = 1, RewardItemRotate;

    public override Transform? Refresh()
    {
        Allow(PopupButton, DrawCardParam.RewardDrawCardList.Count > 0);
        return base.Refresh();
    }
}
