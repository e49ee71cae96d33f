using System.Globalization;
using Jx;

namespace VIDA;

public class JSON_ChatStampParam
{
    public int pk;
    public Fields? fields;

    public class Fields
    {
        public int id;
        public string img_id;
        public string iname;
        public int is_private;
    }
}

public sealed record ChatStampParam(int id, string img_id, string iname, bool IsPrivate);

/// <summary>Pictures to post, a page at a time. The first tap makes one large, the second sends it.</summary>
[Pin(0, "SetStampId", PinTypes.Output)]
public class ChatStamp : Screen
{
    public const string CHAT_STAMP_MASTER_PATH = "Data/Stamp", CHAT_STAMP_IMAGE_PATH = "Stamps/StampTable";
    public const int STAMP_VIEW_MAX = 6;
    private const float Small = 0.7f;

    private static ChatStampParam?[]? mStampParams;

    public Image[] mStampObjects = [];
    public Button? NextPage, PrevPage;

    private int mCurrentPageIndex, mPrevSelectIndex = -1;

    private static ChatStampParam?[] Stamps => mStampParams ??= SetupChatStampMaster();

    private static int LastPage => Math.Max(Stamps.Length - 1, 0) / STAMP_VIEW_MAX;

    public static Sprite? PictureOf(int id) =>
        Array.Find(Stamps, stamp => stamp?.id == id) is { } stamp ? AssetManager.Load<SpriteSheet>(CHAT_STAMP_IMAGE_PATH)?.GetSprite(stamp.img_id) : null;

    public void OnNext() => Show(mCurrentPageIndex + 1);

    public void OnPrev() => Show(mCurrentPageIndex - 1);

    public void OnTapStamp(int index)
    {
        if (index != mPrevSelectIndex)
        {
            Select(index);
            return;
        }
        mPrevSelectIndex = -1;
        FlowNode_Variable.Set("SELECT_STAMP_ID", StampAt(index)!.id.ToString(CultureInfo.InvariantCulture));
        Fire(0);
    }

    public void SendChosen()
    {
        if (mPrevSelectIndex >= 0) OnTapStamp(mPrevSelectIndex);
    }

    protected override void OnEnable() => Show(mCurrentPageIndex);

    private static ChatStampParam?[] SetupChatStampMaster()
    {
        var records = AssetManager.LoadTextData(CHAT_STAMP_MASTER_PATH) is { Length: > 0 } text ? JSONParser.parseJSONArray<JSON_ChatStampParam>(text) : null;
        return [.. (records ?? []).Select(static json => json?.fields is { } stamp ? new ChatStampParam(stamp.id, stamp.img_id, stamp.iname, stamp.is_private == 1) : null)];
    }

    private ChatStampParam? StampAt(int slot) => Stamps.ElementAtOrDefault(mCurrentPageIndex * STAMP_VIEW_MAX + slot);

    private void Show(int page)
    {
        mCurrentPageIndex = Math.Clamp(page, 0, LastPage);
        RefreshPager();
        foreach (var (i, slot) in mStampObjects.Index())
        {
            slot.GameObject.SetActive(StampAt(i) is not null);
            if (StampAt(i) is { } stamp) slot.Sprite = PictureOf(stamp.id);
        }
        Select(-1);
    }

    private void RefreshPager()
    {
        NextPage.OrNull()?.Interactable = mCurrentPageIndex < LastPage;
        PrevPage.OrNull()?.Interactable = mCurrentPageIndex > 0;
    }

    private void Select(int index)
    {
        mPrevSelectIndex = index;
        foreach (var (i, slot) in mStampObjects.Index()) slot.Transform.LocalScale = new(i == index ? 1 : Small);
    }
}
