/*
 * Picks a pair of pictures from a text table and shows them with the hint text of the same number.
 * ChooseHint has to run before ShowIntroduction and ShowImages, since both go by
 * mCurrentImageIndex. MovePrevious and MoveNext step that index and show text and pictures again.
 * The pictures load one after the other over several frames, so LoadImages looks at the index
 * again after each load.
 */
using System.Collections;

namespace VIDA;

// Something to look at and to read while it lasts.
public partial class ProgressWindow
{
    private const string NextHint = "NEXT_LOADING_HINT";

    [NonSerialized] private readonly List<(string First, string Second)> mImagePairs = [];
    [NonSerialized] private int mCurrentImageIndex;
    [NonSerialized] private string? mShownLanguage;

    public void MovePrevious() => Move(-1);

    public void MoveNext() => Move(1);

    private void Move(int step)
    {
        ReadImagePairs();
        if (mImagePairs.Count == 0) return;
        // The count is added so that the remainder can't be negative: with 5 pairs, a step back
        // from 0 gives (0 - 1 + 5) % 5 = 4.
        mCurrentImageIndex = (mCurrentImageIndex + step + mImagePairs.Count) % mImagePairs.Count;
        ShowIntroduction();
        ShowImages();
    }

    /// <summary>Each window begins with the hint after the last one's, also when the game was closed between them.</summary>
    private void ChooseHint()
    {
        ReadImagePairs();
        if (mImagePairs.Count == 0) return;
        // The saved number may have reached the count: with 5 pairs, a saved 5 gives 0 here, and 1
        // is saved next.
        mCurrentImageIndex = PlayerPrefsUtility.GetInt(NextHint) % mImagePairs.Count;
        PlayerPrefsUtility.SetInt(NextHint, mCurrentImageIndex + 1, IsSave: true);
    }

    private void ShowIntroduction()
    {
        mShownLanguage = GameUtility.Config_Language;
        GameUtility.SetText(introduction, mShownLanguage == GameUtility.Lang_none ? "" : LocalizedText.Get($"download.FLAVOUR_TEXT{mCurrentImageIndex + 1}"));
    }

    private void ShowImages()
    {
        ReadImagePairs();
        if (ImageGroup && mImagePairs.Count > 0) StartTask(LoadImages(mImagePairs[mCurrentImageIndex]));
    }

    private void ReadImagePairs()
    {
        if (mImagePairs.Count > 0 || ImageTable.Length == 0 || Resources.Load<TextAsset>(ImageTable).OrNull()?.Text is not { } table) return;
        foreach (string line in table.Split('\n', StringSplitOptions.RemoveEmptyEntries))
            if (line.TrimEnd('\r').Split('\t') is [var first, var second, ..]) mImagePairs.Add((first, second));
    }

    private IEnumerator LoadImages((string First, string Second) pair)
    {
        foreach (var (name, slot) in new[] { pair.First, pair.Second }.Zip(Images))
        {
            var load = Resources.LoadAsync(name, typeof(Texture2D));
            yield return load;
            if (pair != mImagePairs[mCurrentImageIndex]) yield break; // the player has moved on meanwhile
            if (load.Asset is Texture2D picture && slot) slot.Texture = picture;
        }
        // Start hides the group, so it appears only once the loads are through.
        GameUtility.SetGameObjectActive(ImageGroup, true);
    }
}
