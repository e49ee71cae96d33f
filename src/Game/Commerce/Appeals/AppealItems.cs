/*
 * Puts pictures, balloons and shop states on the doors at home from the table rows that are in
 * date. Each Start reads its rows through Active, then starts a task in which Load fetches a
 * sprite table and hands it to a callback that finds pictures by appeal_id. Show ends these paths:
 * it sets a sprite, and hides the image if there is none. Shops also report open or shut through
 * Tell, before their pictures load, and quests go on to fade through a list of pictures in Cycle.
 */
using System.Collections;
using Row = VIDA.JSON_AppealMaster.Fields;

namespace VIDA;

/// <summary>A picture on a door at home that tells of something behind it.</summary>
public class AppealItemBase : Component
{
    public Image? AppealObject;

    public Sprite? AppealSprite { get; set; }

    public virtual void Refresh() => Show(AppealObject, AppealSprite);

    protected static void Show(Image? image, Sprite? picture)
    {
        image.OrNull()?.Sprite = picture;
        GameUtility.SetGameObjectActive(image, picture is not null);
    }

    /// <summary>
    /// Looks once a frame whether the load is done. If it yields no T, take is never called and the
    /// screen stays as the caller left it.
    /// </summary>
    protected static IEnumerator Load<T>(string name, Action<T> take) where T : DataAsset
    {
        var load = AssetManager.LoadAsync<T>("AppealSprites/" + name);
        while (load is { isDone: false }) yield return null;
        if (load?.asset is T table) take(table);
    }

    protected static Row[] Active(string name) => JSON_AppealMaster.Active("Data/appeal/Appeal" + name);

    protected override void Awake() => GameUtility.SetGameObjectActive(AppealObject, false);
}

/// <summary>The first row that counts, with a balloon if it is new.</summary>
public class AppealItemEvent : AppealItemBase
{
    public GameObject? Ballon;
    public bool IsNew;

    /// <summary>
    /// Names both sources: "Event" reads the table "Data/appeal/AppealEvent" and the sprites
    /// "AppealSprites/event".
    /// </summary>
    protected virtual string Kind => "Event";

    protected virtual bool IsNews(Row row) => IsNew;

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(Ballon, false);
        // Without a row in date, the picture stays hidden as Awake left it.
        if (Active(Kind) is not [var row, ..]) return;
        StartTask(Load<AppealSprites>(Kind.ToLowerInvariant(), table =>
        {
            AppealSprite = table.GetSprite(row.appeal_id);
            // The balloon needs a picture too, so it can't hang over an empty place.
            GameUtility.SetGameObjectActive(Ballon, AppealSprite != null && IsNews(row));
            Refresh();
        }));
    }
}

public class AppealItemGacha : AppealItemEvent
{
    protected override string Kind => "Gacha";

    /// <summary>
    /// Newness comes from the table here, not from the IsNew field.
    /// </summary>
    protected override bool IsNews(Row row) => row.flag_new != 0;
}

/// <summary>The keeper of the row with the highest priority. Without such a row the shop counts as shut.</summary>
public abstract class AppealItemShop : AppealItemBase
{
    public Image? AppealChara, AppealTextL, AppealTextR;
    public RectTransform? AppealCharaRect, AppealTextRect;

    /// <summary>It has found out whether the shop is open, and shows what it has to.</summary>
    public bool IsInitialized { get; private set; }

    protected abstract string Kind { get; }

    protected abstract void Tell(bool open);

    protected override void Start() => StartTask(Prepare());

    private static void Move(RectTransform? rect, float x) => rect.OrNull()?.AnchoredPosition = new(x, rect!.AnchoredPosition.Y);

    private IEnumerator Prepare()
    {
        // A default Item has no sprites, so this hides all three images until the table is there.
        Show(default);
        // Priorities of 0 or less don't count, and among equals the first row wins: 0, 3, 3 gives
        // the second row. With none left, row is null.
        var row = Active(Kind).Where(static row => row.priority > 0).MaxBy(static row => row.priority);
        // Told before the load, so the shop's state doesn't depend on the pictures. A row with an
        // empty appeal_id counts as shut.
        Tell(row is { appeal_id.Length: > 0 });
        if (row is not null)
        {
            Move(AppealCharaRect, row.position_chara);
            Move(AppealTextRect, row.position_text);
            yield return Load<AppealBallonSprites>(Kind.ToLowerInvariant(), table => Show(table.Find(row.appeal_id)));
        }
        // Set at the end of each path, also without a row or a sprite table, so that a waiting
        // caller isn't held up.
        IsInitialized = true;
    }

    private void Show(AppealBallonSprites.Item pictures)
    {
        Show(AppealChara, pictures.CharSprite);
        Show(AppealTextL, pictures.TextLSprite);
        Show(AppealTextR, pictures.TextRSprite);
    }
}

public class AppealItemEventShop : AppealItemShop
{
    public Button? EventShopButton;

    protected override string Kind => "EventShop";

    protected override void Tell(bool open)
    {
        GlobalVars.IsEventShopOpen.Set(open);
        if (open) EventShopButton.OrNull()?.Interactable = true;
    }
}

public class AppealItemLimitedShop : AppealItemShop
{
    public Button? LimitedShopButton;
    public GameObject? LockObject;

    protected override string Kind => "LimitedShop";

    // A screen that can't show the shop as shut leaves it open.
    protected override void Tell(bool open)
    {
        GameManager.Instance.IsLimitedShopOpen = open || !LimitedShopButton || !LockObject;
        LimitedShopButton.OrNull()?.Interactable = open;
        GameUtility.SetGameObjectActive(LockObject, !GameManager.Instance.IsLimitedShopOpen);
    }
}

/// <summary>Pictures that fade into each other, with that of a button before the first, and a balloon.</summary>
public class AppealItemQuest : AppealItemBase
{
    private const int Picture = 0, ButtonPicture = 1, Balloon = 2;
    private const float WAIT_SWAP_APPEAL = 5, FadeTime = 1;

    public Image? AppealObject1, ButtonObject, BalloonObject;

    protected override void Start()
    {
        foreach (var image in new[] { AppealObject1, ButtonObject, BalloonObject }) Show(image, null);
        if (Active("Quest") is [_, ..] rows) StartTask(Load<AppealSprites>("quest", table => Begin(rows, table)));
    }

    private static void Fade(Image image, float alpha) => image.Color = image.Color with { A = alpha };

    private void Begin(Row[] rows, AppealSprites table)
    {
        Show(BalloonObject, Of(Balloon).LastOrDefault());
        List<Sprite> pictures = [.. Of(Picture)];
        // Taken only if ButtonObject exists, which is why Cycle may use that image whenever button
        // is set.
        var button = ButtonObject ? Of(ButtonPicture).LastOrDefault() : null;
        // Cycle relies on the button's picture lying at index 0.
        if (button is not null) pictures.Insert(0, button);
        if (pictures is not []) StartTask(Cycle(pictures, button));

        // Rows whose appeal_id has no sprite drop out here, so the list holds no null.
        IEnumerable<Sprite> Of(int type) => rows.Where(row => row.type == type).Select(row => table.GetSprite(row.appeal_id)).OfType<Sprite>();
    }

    private IEnumerator Cycle(List<Sprite> pictures, Sprite? button)
    {
        var shown = button is null ? AppealObject! : ButtonObject!;
        Show(shown, pictures[0]);
        // A single picture stays without fading. With more, i wraps round and the loop has no end
        // of its own.
        for (int i = 1; pictures.Count > 1; i = (i + 1) % pictures.Count)
        {
            yield return WaitFor.Seconds(WAIT_SWAP_APPEAL);
            // With a button and the list B, P1, P2 the images are ButtonObject, AppealObject,
            // AppealObject1, then ButtonObject again. Without a button the two appeal images take
            // turns.
            var next = i == 0 && button is not null ? ButtonObject! : shown == AppealObject ? AppealObject1! : AppealObject!;
            Show(next, pictures[i]);
            for (float t = 0; t < FadeTime; t += Clock.Delta)
            {
                Fade(shown, 1 - t / FadeTime);
                Fade(next, t / FadeTime);
                yield return null;
            }
            // The fade stops before it draws its last step, so full alpha is set by hand.
            Fade(next, 1);
            Show(shown, null);
            shown = next;
        }
    }
}
