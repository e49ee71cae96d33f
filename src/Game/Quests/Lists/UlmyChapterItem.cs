namespace VIDA;

/// <summary>A chapter's stars: three for all missions done.</summary>
public class UlmyChapterItem : Component
{
    private const float Share = 0.33f;

    public ImageArray[] stars = [];
    public Label? progressText;

    public void SetProgress(int total, int completed)
    {
        GameUtility.SetText(progressText, $"{completed}/{total}");
        int lit = total == 0 ? 0 : (int)((float)completed / total / Share);
        for (int i = 0; i < Math.Min(lit, stars.Length); i++) stars[i].ImageIndex = 1;
    }
}
