namespace VIDA;

/// <summary>A section in a list. The one where the player is tells the chapter.</summary>
public class UlmyWorldBannerItem : Component
{
    public Label? SectionText, ChapterText;

    public void SetChapterText(string text)
    {
        GameUtility.SetText(ChapterText, text);
        GameUtility.SetGameObjectActive(ChapterText, text != "");
    }
}
