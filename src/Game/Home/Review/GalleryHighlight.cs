using System.Collections;

namespace VIDA;

/// <summary>Shows a look back at the player's time page by page, and then its present. The fades are the graph's.</summary>
[Pin(PIN_NEXT, "Next", PinTypes.Input)]
[Pin(PIN_FADED_OUT, "Fade out Finished", PinTypes.Input)]
[Pin(PIN_SHOW_GIFTS, "Base Fade out Finished", PinTypes.Input)]
[Pin(PIN_RESET_TEXT, "Reset Text", PinTypes.Input)]
[Pin(PIN_REPLAY, "Replay", PinTypes.Input)]
[Pin(PIN_CLOSE, "Close Gift", PinTypes.Input)]
[Pin(PIN_EXIT, "Exit", PinTypes.Output)]
[Pin(PIN_FADE_OUT, "Start Fade out", PinTypes.Output)]
[Pin(PIN_FADE_IN, "Start Fade in", PinTypes.Output)]
[Pin(PIN_FINISHED, "Start Base Fade in", PinTypes.Output)]
[Pin(PIN_WAIT_FIRST, "Wait First Image", PinTypes.Output)]
[Pin(PIN_FADE_IN_FIRST, "Start Fisrt Image Fade in", PinTypes.Output)]
public class GalleryHighlight : Screen
{
    public const int PIN_NEXT = 0, PIN_FADED_OUT = 1, PIN_SHOW_GIFTS = 2, PIN_RESET_TEXT = 3, PIN_REPLAY = 100, PIN_CLOSE = 101;
    public const int PIN_EXIT = 10, PIN_FADE_OUT = 11, PIN_FADE_IN = 12, PIN_FINISHED = 13, PIN_WAIT_FIRST = 14, PIN_FADE_IN_FIRST = 15;

    public ScriptScreen? ScriptScreen;
    public Transform? HighlightHolder;
    public GalleryHighlightGiftWindow? GiftWindow;

    /// <summary>Seconds that a page stays once it is written, and one that the player hurried. Below zero only taps turn it.</summary>
    public float AutoSkipTime = 3, AutoSkipTimeShort = 1.5f;

    private FlowNode_ReqGalleryHighlight.Json_Response? mHighlightInfo;
    private HighlightParam? mHighlightParam;
    private (string Picture, ScriptScreen.TextParameter Message)[] pages = [];
    private int mCurrentIndex;
    private bool mAlreadyRewarded, mFadeoutFinished, isLoading;
    private float? waitLeft;
    private GameObject? mCurrentImage;

    /// <summary>What a page says of this player; null if it has nothing to say.</summary>
    public static object[]? FiguresOf(HighlightType type, JSON_HighlightInfo info) => type switch
    {
        HighlightType.Message => [],
        HighlightType.Start when info.player is { } player && TimeManager.FromUnixTime(player.game_start) is var day => [player.name, day.Year, day.Month, day.Day],
        HighlightType.Days when info.player is { } player => [(int)Math.Ceiling((TimeManager.ServerTime - TimeManager.FromUnixTime(player.game_start)).TotalDays)],
        HighlightType.TessalinePort when info.guild is { } guild =>
        [
            guild.guild_name, LocalizedText.Get("sys.HIGHLIGHT_TESSALINEPORT_" + guild.role_id switch { 1 => "MASTER", 3 => "SUBMASTER", _ => "MEMBER" }),
            guild.join_days, guild.member_count, guild.level,
        ],
        _ => CountOf(type, info) is > 0 and var count ? [count] : null,
    };

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_NEXT: ShowNextHighlight(); break;
            case PIN_FADED_OUT: mFadeoutFinished = true; break;
            case PIN_SHOW_GIFTS: ShowGifts(); break;
            case PIN_RESET_TEXT: ResetText(); break;
            case PIN_CLOSE: Fire(PIN_EXIT); break;
            case PIN_REPLAY:
                mCurrentIndex = 0;
                ResetText();
                ShowNextHighlight();
                break;
        }
    }

    protected override void Awake()
    {
        mHighlightInfo = (FlowNode_ButtonEvent.currentValue as SerializeValueList)?.GetObject(FlowNode_ReqGalleryHighlight.Key) as FlowNode_ReqGalleryHighlight.Json_Response;
        mHighlightParam = GameManager.Instance.MasterParam.HighlightParam?.FirstOrDefault(review => review.iname == mHighlightInfo?.highlight_iname);
        pages = [..
            from page in mHighlightParam?.resources ?? []
            let figures = FiguresOf(page.type, mHighlightInfo!.highlight_info ?? new())
            where figures is not null
            select (page.path, new ScriptScreen.TextParameter(LocalizedText.Get("sys." + page.message, figures)))];
    }

    protected override void Start()
    {
        if (mHighlightParam?.resources is not [_, ..]) Fire(PIN_EXIT);
        else ShowNextHighlight();
    }

    protected override void Update()
    {
        if (waitLeft is not >= 0 || !ScriptScreen!.Finished) return;
        waitLeft -= Clock.Delta;
        if (waitLeft <= 0) ShowNextHighlight();
    }

    private static int? CountOf(HighlightType type, JSON_HighlightInfo info) => type switch
    {
        HighlightType.Quests => info.quest?.clear_count,
        HighlightType.Units => info.gallery?.unit_count,
        HighlightType.Artifact => info.gallery?.artifact_count,
        HighlightType.ConceptCard => info.gallery?.concept_card_count,
        HighlightType.Arena => info.arena?.rank_best,
        HighlightType.Tower => info.tower?.veda_clear_floor,
        HighlightType.MultiTower => info.tower?.mebius_clear_floor,
        HighlightType.Friend => info.friend?.count,
        _ => null,
    };

    private void ShowNextHighlight()
    {
        waitLeft = null;
        if (mCurrentIndex > pages.Length || isLoading) return;
        if (mCurrentIndex > 0 && !ScriptScreen!.Finished)
        {
            ScriptScreen.Skip();
            waitLeft = AutoSkipTimeShort;
        }
        else if (mCurrentIndex++ < pages.Length)
        {
            StartTask(Turn(mCurrentIndex - 1));
        }
        else
        {
            Fire(PIN_FINISHED);
        }
    }

    private IEnumerator Turn(int page)
    {
        (isLoading, mFadeoutFinished) = (true, false);
        Fire(page == 0 ? PIN_WAIT_FIRST : PIN_FADE_OUT);
        var load = AssetManager.LoadAsync<GameObject>("Highlight/" + pages[page].Picture);
        while (!mFadeoutFinished || load is { isDone: false }) yield return null;
        ScriptScreen!.SetBody(pages[page].Message);
        Objects.Destroy(mCurrentImage);
        mCurrentImage = load?.asset is GameObject picture ? Objects.Copy(picture, HighlightHolder!) : null;
        (isLoading, waitLeft) = (false, AutoSkipTime);
        Fire(page == 0 ? PIN_FADE_IN_FIRST : PIN_FADE_IN);
    }

    private void ShowGifts()
    {
        mCurrentIndex = pages.Length + 1; // whoever skips has seen them all
        GiftWindow!.GameObject.SetActive(true);
        GiftWindow.Refresh(mHighlightParam!, grantedNow: !mAlreadyRewarded && mHighlightInfo!.is_mail_reward != 0);
        mAlreadyRewarded = true;
    }

    private void ResetText()
    {
        GameUtility.SetText(ScriptScreen!.BodyText, "");
        ScriptScreen.Reset();
    }
}

/// <summary>The present at the end of a look back. What was sent at an earlier viewing is stamped.</summary>
[Pin(PIN_SHOWN, "Wait Until Show Buttons", PinTypes.Output)]
public class GalleryHighlightGiftWindow : Screen
{
    public const int PIN_SHOWN = 10;

    public Transform? ItemHolder;

    /// <summary>It shows things of any kind.</summary>
    public HighlightGiftIcon? ItemTemplate;

    public void Refresh(HighlightParam highlight, bool grantedNow)
    {
        ItemTemplate.Repeat((highlight.gift?.gifts ?? []).Select(ThingOf).OfType<GiftRecieveItemData>(),
            (icon, _) => GameUtility.SetGameObjectActive(icon.Stamp, !grantedNow), ItemHolder);
        Fire(PIN_SHOWN);
    }

    private static GiftRecieveItemData? ThingOf(HighlightGiftData gift) => gift.type == HighlightGiftType.Gold
        ? GiftRecieveItemData.OfGold(gift.num)
        : GiftRecieveItemData.Of(gift.type == HighlightGiftType.Coin ? GiftRecieveItemData.CoinItem : gift.item, gift.num);
}

public class HighlightGiftIcon : Component
{
    public GameObject? Stamp;
}
