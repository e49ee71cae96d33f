using System.Collections;

namespace VIDA;

/// <summary>Pictures that fade into each other, with that of a button before the first, and a balloon.</summary>
public class AppealItemQuest : AppealItemBase
{
    private const string MASTER_PATH = "Data/appeal/AppealQuest", SPRITES_PATH = "AppealSprites/quest";
    private const int Picture = 0, ButtonPicture = 1, Balloon = 2;
    private const float WAIT_SWAP_APPEAL = 5, FadeTime = 1;

    public Image? AppealObject1, ButtonObject, BalloonObject;

    private string[] mAppealIds = [];
    private string? mButtonId, mBalloonId;
    private List<Sprite> mPictures = [];
    private Sprite? mButton;

    /// <summary>The turns end whenever home makes way for a room.</summary>
    protected override void OnEnable()
    {
        if (mPictures is not []) StartTask(Cycle());
    }

    protected override void Start()
    {
        foreach (var image in new[] { AppealObject1, ButtonObject, BalloonObject }) Show(image, null);
        StartTask(LoadAppealResources());
    }

    private IEnumerator LoadAppealResources()
    {
        yield return null; // the frame that brings the room has enough to do
        LoadAppealMaster(MASTER_PATH);
        yield return Load<AppealSprites>(SPRITES_PATH, Begin);
    }

    private static void Fade(Image image, float alpha) => image.Color = image.Color with { A = alpha };

    private void LoadAppealMaster(string path)
    {
        var rows = AppealQuestMaster.Active(path).ToLookup(static row => row.type, static row => row.appeal_id);
        (mAppealIds, mButtonId, mBalloonId) = ([.. rows[Picture]], rows[ButtonPicture].LastOrDefault(), rows[Balloon].LastOrDefault());
    }

    private void Begin(AppealSprites table)
    {
        Show(BalloonObject, table.GetSprite(mBalloonId));
        mPictures = [.. mAppealIds.Select(table.GetSprite).OfType<Sprite>()];
        mButton = ButtonObject ? table.GetSprite(mButtonId) : null;
        if (mButton) mPictures.Insert(0, mButton!);
        OnEnable();
    }

    private IEnumerator Cycle()
    {
        foreach (var image in new[] { AppealObject, AppealObject1, ButtonObject }) Show(image, null);
        var shown = mButton ? ButtonObject! : AppealObject!;
        Show(shown, mPictures[0]);
        Fade(shown, 1);
        for (int i = 1; mPictures.Count > 1; i = (i + 1) % mPictures.Count)
        {
            yield return WaitFor.Seconds(WAIT_SWAP_APPEAL);
            var next = i == 0 && mButton ? ButtonObject! : shown == AppealObject ? AppealObject1! : AppealObject!;
            Show(next, mPictures[i]);
            for (float t = 0; t < FadeTime; t += Clock.Delta)
            {
                Fade(shown, 1 - t / FadeTime);
                Fade(next, t / FadeTime);
                yield return null;
            }
            Fade(next, 1);
            Show(shown, null);
            shown = next;
        }
    }
}
