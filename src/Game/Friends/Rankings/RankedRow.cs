namespace VIDA;

/// <summary>A row of a ranking: the first three places show as pictures, the others as words.</summary>
public class RankedRow : Component
{
    private const int DEFAULT_RANKING_NOTEXT = 3;

    public ImageArray? mRankImage;
    public Label? mRankText, mName, mScore;

    /// <param name="score">Null leaves it as it is.</param>
    /// <param name="unit">Whose face is shown.</param>
    public void Show(int rank, string name, string? score, UnitData? unit = null)
    {
        if (mRankImage) mRankImage!.ImageIndex = (rank > 0 ? Math.Min(rank, mRankImage.Images.Length) : mRankImage.Images.Length) - 1;
        if (mRankText) mRankText!.Text = rank <= 0 ? "–" : rank > DEFAULT_RANKING_NOTEXT ? LocalizedText.Get("sys.SUPPORT_SET_RANK", rank) : "";
        mName.OrNull()?.Text = name;
        if (score is not null) mScore.OrNull()?.Text = score;
        if (unit is not null) DataSource.Bind(GameObject, unit);
        GameParameter.UpdateAll(GameObject);
    }
}
