using static VIDA.Showing;

namespace VIDA;

/// <summary>The same as a strip beside the table, into which won cards fly.</summary>
public class DrawCardRewardTable : DrawCardGetItemList
{
    public Button? PopupButton;
    public float RewardItemScale = 1, RewardItemRotate;

    public override void Refresh()
    {
        base.Refresh();
        Allow(PopupButton, GetLastItemObject() is not null);
    }
}
