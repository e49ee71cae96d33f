namespace VIDA;

/// <summary>A portrait of one picture, which the script brings. Its places keep clear of the edges by its own width.</summary>
public class EventStandChara : StandPicture<EventStandChara>
{
    public const float FADEIN_TIME = 0.3f, FADEOUT_TIME = 0.5f;

    public enum PositionTypes
    {
        Left = 0,
        Center = 1,
        Right = 2,
        OverLeft = 3,
        OverRight = 4,
    }

    public RawImage Image => this.Get<RawImage>()!;

    /// <summary>Seen from its parent's pivot.</summary>
    public float PositionX
    {
        get => Transform.LocalPosition.X;
        set => Transform.LocalPosition = Transform.LocalPosition with { X = value };
    }

    public float GetPositionX(PositionTypes position)
    {
        var (stage, half) = (((RectTransform)Transform.Parent!).Rect, Rect.Rect.Width / 2);
        return position switch
        {
            PositionTypes.Left => stage.XMin + half,
            PositionTypes.Right => stage.XMax - half,
            PositionTypes.OverLeft => stage.XMin - half,
            PositionTypes.OverRight => stage.XMax + half,
            _ => (stage.XMin + stage.XMax) / 2,
        };
    }

    public void Open(float time)
    {
        IsClose = false;
        StartFadeIn(time);
    }

    public void Close(float time)
    {
        IsClose = true;
        StartFadeOut(time);
    }

    protected override void SetOpacity(float opacity) => Image.Color = Image.Color with { A = opacity };
}
