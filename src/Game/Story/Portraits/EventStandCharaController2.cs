namespace VIDA;

/// <summary>A portrait with a picture for each emotion, of which one shows. It stands on the lower edge, at a share of the width.</summary>
[Needs(typeof(CanvasGroup))]
public class EventStandCharaController2 : StandPicture<EventStandCharaController2>
{
    public const float FADEIN = 0.5f, FADEOUT = 0.3f;

    private static readonly float[] AnchorPostionX = [-1, 0.2f, 0.35f, 0.5f, 0.65f, 0.8f, 2];

    /// <summary>Each is named after its emotion.</summary>
    public GameObject[] StandCharaList = [];

    private int mCurrentIndex;

    public enum PositionTypes
    {
        OverLeft = 0,
        Left = 1,
        HLeft = 2,
        Center = 3,
        HRight = 4,
        Right = 5,
        OverRight = 6,
        None = 7,
    }

    /// <summary>The one that shows when it opens.</summary>
    public string Emotion { get; set; } = "normal";

    public string ShownEmotion => StandCharaList.ElementAtOrDefault(mCurrentIndex)?.Name ?? Emotion;
    public IEnumerable<EventStandChara2> Variants => StandCharaList.Select(static variant => variant.Get<EventStandChara2>()).OfType<EventStandChara2>();

    /// <summary>Its colour while it speaks.</summary>
    public Color BaseColor => Event2dAction_OperateStandChara.CharaColorDic.GetValueOrDefault(CharaID, Color.White);

    /// <summary>Both anchors.</summary>
    public Vector2 Place
    {
        get => Rect.AnchorMin;
        set => Rect.AnchorMin = Rect.AnchorMax = value;
    }

    public static float GetAnchorPostionX(PositionTypes position) => AnchorPostionX.ElementAtOrDefault((int)position);

    public void StandAt(PositionTypes position) => Place = new(GetAnchorPostionX(position), 0);

    public void Open(float time)
    {
        if (!IsClose) return;
        IsClose = false;
        Show(Math.Max(FindIndex(Emotion), 0));
        StartFadeIn(time);
    }

    public void Close(float time)
    {
        if (IsClose) return;
        IsClose = true;
        StartFadeOut(time);
    }

    /// <summary>Shows another emotion at once, if it has that one.</summary>
    public void UpdateEmotion(string name)
    {
        if (FindIndex(name) is >= 0 and var index) Show(index);
    }

    /// <summary>Over the other portraits, and under whatever lies over those.</summary>
    public void BringToFront() => Transform.SiblingIndex = Instances.Max(static portrait => portrait.Transform.SiblingIndex);

    public int FindIndex(string name) => Array.FindLastIndex(StandCharaList, variant => variant.Name == name);

    protected override void SetOpacity(float opacity) => this.Get<CanvasGroup>()!.Alpha = opacity;

    protected override void Awake()
    {
        base.Awake();
        foreach (var variant in StandCharaList) variant.SetActive(false);
    }

    private void Show(int index)
    {
        StandCharaList.ElementAtOrDefault(mCurrentIndex)?.SetActive(false);
        StandCharaList.ElementAtOrDefault(mCurrentIndex = index)?.SetActive(true);
    }
}
