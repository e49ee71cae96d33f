using System.Collections;
using UlmyS3;
using Source = VIDA.EventBoardBannerType;

namespace VIDA;

/// <summary>Shows the large picture of the chosen event: one of the game's own, or one that the server keeps apart.</summary>
[NodeType("EventBoard/UpdateContent", DefaultNodeColor)]
[Pin(PIN_UPDATE_BANNER, "Update Banner", PinTypes.Input, 0)]
[Pin(PIN_OUTPUT, "Output", PinTypes.Output, 1)]
public class FlowNode_EventMainBanner : FlowNode
{
    public const int PIN_UPDATE_BANNER = 100, PIN_OUTPUT = 200;
    public const string BANNER_SPRITES_PATH = "EventBoard/EventBoard_Banners";

    public Image? mImage;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_UPDATE_BANNER) return;
        if (mImage && GlobalVars.SelectedEventBoardParam is { MainBanner: { Length: > 0 } name } board) StartTask(Load(name, board.MainBannerType));
        ActivateOutputLinks(PIN_OUTPUT);
    }

    private IEnumerator Load(string name, Source source)
    {
        if (source == Source.DLC) Show(AssetManager.Load<SpriteSheet>(BANNER_SPRITES_PATH)?.GetSprite(name));
        if (source != Source.S3 || !name.StartsWith(UlmyS3ImageLoader.Mark, StringComparison.Ordinal)) yield break;
        var loader = UlmyS3ImageLoader.Instance;
        yield return StartTask(loader.Bring([name], UlmyS3ImageLoader.EventBoard));
        if (loader.Find(UlmyS3ImageLoader.EventBoard, name) is { } picture) Show(new Sprite(picture));
    }

    private void Show(Sprite? picture)
    {
        if (picture is not null && mImage) mImage!.Sprite = picture;
    }
}

/// <summary>An event that is played elsewhere. All that its sheet can do here is to close the board.</summary>
[Pin(PIN_CLOSE_BOARD, "Close Board", PinTypes.Input, 0)]
public class EventBoardBannerWindow : EventBoardWindow, IFlowInterface
{
    public const int PIN_CLOSE_BOARD = 0;

    public void Activated(int pinID)
    {
        if (pinID == PIN_CLOSE_BOARD) CloseBoard();
    }
}
