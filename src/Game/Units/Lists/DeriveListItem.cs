namespace VIDA;

/// <summary>The lines that tie a derived skill or ability to its base in a list.</summary>
public class DeriveListItem : Component
{
    public Image? m_DeriveLineV;
    public Image? m_DeriveLineH;

    /// <summary>Draws the branch on which all of a base hang, or none.</summary>
    public static void Join(List<DeriveListItem> items, bool lineActive)
    {
        foreach (var (i, item) in items.Index()) item.SetLineActive(lineActive, verticalActive: i < items.Count - 1);
    }

    public void SetLineActive(bool lineActive, bool verticalActive)
    {
        m_DeriveLineH.OrNull()?.GameObject.SetActive(lineActive);
        m_DeriveLineV.OrNull()?.GameObject.SetActive(lineActive && verticalActive);
    }
}
