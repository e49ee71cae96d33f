/*
 * Fills one popup in either of two ways: Setup_ExpireWarning lists stacks that the player still
 * has, and Setup_ExpiredNotify lists kept names and numbers of what is gone. Both begin with
 * ShowTitle, which hides both warning texts, so a warning has to show its own afterwards.
 * FlowNode_ExpireItemNotify opens the window and calls one of the two.
 */
namespace VIDA;

/// <summary>Things whose time is nearly over, or over.</summary>
public class ExpireItemWindow : Popup
{
    public const string PATH = "UI/ExpireItemWindow";

    public GrowthRow mTemplate;
    public GameObject mTitle_Warning, mTitle_Expired;

    /// <summary>For the last day, and for those before it. Each has its key as text.</summary>
    public Label mWarningText_1, mWarningText_2;

    public void Setup_ExpireWarning(List<ItemData> items, int restDays)
    {
        ShowTitle(isWarning: true);
        var words = restDays < 1 ? mWarningText_1 : mWarningText_2;
        // The finished sentence takes the place of the key, so a window can be set up for a
        // warning only once.
        words.Text = LocalizedText.Get(words.Text, restDays);
        words.GameObject.SetActive(true);
        mTemplate.Repeat(items, static (row, item) => row.Show(item.Param!, item.Num));
    }

    public void Setup_ExpiredNotify(ExpireItemParamList list)
    {
        ShowTitle(isWarning: false);
        // Names that the master data doesn't know are left out.
        var known = from gone in list.items let item = Master.GetItemParam(gone.iname) where item != null select (item, gone.num);
        mTemplate.Repeat(known, static (row, gone) => row.Show(gone.item, gone.num));
    }

    private void ShowTitle(bool isWarning)
    {
        mTitle_Warning.SetActive(isWarning);
        mTitle_Expired.SetActive(!isWarning);
        mWarningText_1.GameObject.SetActive(false);
        mWarningText_2.GameObject.SetActive(false);
    }
}
