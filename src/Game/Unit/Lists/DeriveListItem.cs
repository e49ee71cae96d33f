namespace VIDA;

/// <summary>The lines that tie a derived skill or ability to its base in a list.</summary>
public class DeriveListItem : Component
{
    public Image? m_DeriveLineV;
    public Image? m_DeriveLineH;

    public void SetLineActive(bool lineActive, bool verticalActive)
    {
        m_DeriveLineH.OrNull()?.GameObject.SetActive(lineActive);
        m_DeriveLineV.OrNull()?.GameObject.SetActive(lineActive && verticalActive);
    }
}
