/*
 * Gives the endless help list an end. OnSetUpItems works out from the HelpWindow above how many
 * entries there are and sizes the list to fit; OnUpdateItems then hides the items outside that
 * number and fills the rest.
 */
namespace VIDA;

/// <summary>Ends the help's list, which would go on for ever, where its entries do.</summary>
public class ScrollClamped : Component, ScrollListSetUp
{
    private int m_Max;
    private int[]? m_CategoryNum;

    public void OnSetUpItems()
    {
        if (this.InParents<HelpWindow>() is not { } help) return;
        var list = this.Get<ScrollListController>()!;
        if (m_CategoryNum is null)
        {
            // Filled on the first call only, so the handler below is added just once.
            m_CategoryNum = HelpTopics.CountByCategory();
            list.OnItemUpdate.Add(OnUpdateItems);
        }
        this.InParents<ScrollView>()?.Movement = ScrollMovement.Clamped;
        // A category outside the counts gives 0, and so an empty list.
        m_Max = help.MiddleHelp ? m_CategoryNum.ElementAtOrDefault(help.SelectMiddleID) : m_CategoryNum.Length;
        list.GetRectTransForm.SizeDelta = list.GetRectTransForm.SizeDelta with { Y = list.ItemScale * list.Space * m_Max };
    }

    public void OnUpdateItems(int index, GameObject item)
    {
        item.SetActive(index >= 0 && index < m_Max);
        if (item.Active) item.Get<HelpButtonItem>()?.UpdateParam(index);
    }
}
