using System.Collections;
using static VIDA.Showing;

namespace VIDA;

/// <summary>One card on the table. Its place stays in the row; only a part of it flies about.</summary>
[Pin(InClick, "OnClick", PinTypes.Input), Pin(Opened, "Open", PinTypes.Output), Pin(Closed, "Close", PinTypes.Output)]
[Pin(Drawn, "Draw", PinTypes.Output), Pin(Missed, "Miss", PinTypes.Output), Pin(Offered, "Selectable", PinTypes.Output)]
public class DrawCardObject : Screen
{
    public const int InClick = 11, Opened = 101, Closed = 111, Drawn = 121, Missed = 131, Offered = 141;

    public GameObject? SelectCursor, mMask;
    public DrawCardGetItem Item;
    public Button? Button;
    public Transform mMoveObject;
    public AnimationCurve mCurve = AnimationCurve.Linear(0, 0, 1, 1);
    public ImageArray? CardBackImage;

    private DrawCardContent mContent;

    public override void Activated(int pinID)
    {
        if (pinID == InClick) mContent.SelectCard(this);
    }

    public void Initialize(DrawCardContent content, DrawCardParam.CardData? data)
    {
        mContent = content;
        DataSource.Bind(Item.GameObject, data, is_clear: true);
        Put(CardBackImage, DrawCardParam.GetDrawCardType());
        Reveal(Item, false);
        Select(false);
        Mask(false);
        ButtonActive(false);
        CardItemActive(false);
    }

    /// <summary>Shows its face before the player picks.</summary>
    public void Open() => Turn(true, Opened);

    public void Close() => Turn(false, Closed);

    /// <summary>Turns up as a prize.</summary>
    public void Draw() => Turn(true, Drawn);

    /// <summary>Turns up as the joker.</summary>
    public void Miss() => Turn(true, Missed);

    public void Selectable() => Turn(false, Offered);

    /// <summary>The cards share one cursor.</summary>
    public void Select(bool selected)
    {
        if (selected) SelectCursor.OrNull()?.Transform.Position = Transform.Position;
        Reveal(SelectCursor, selected);
    }

    public void Mask(bool masked) => Reveal(mMask, masked);

    public void ButtonActive(bool active) => Allow(Button, active);

    public void CardItemActive(bool active) => Reveal(mMoveObject, active);

    public void SetPosition(Vector3 position, float scale, float degrees)
    {
        CardItemActive(true);
        (mMoveObject.Position, mMoveObject.LocalScale, mMoveObject.LocalRotation) = (position, new(scale, scale, 1), Angles.Euler(0, 0, degrees));
    }

    public IEnumerator Move(Vector3 from, Vector3 to, float seconds, float scale = 1, float degrees = 0)
    {
        for (float time = 0; time < seconds;)
        {
            float way = Math.Clamp(mCurve.Evaluate(Math.Min((time += Clock.Delta) / seconds, 1)), 0, 1);
            SetPosition(Vector3.Lerp(from, to, way), float.Lerp(1, scale, way), degrees * way);
            yield return null;
        }
    }

    private void Turn(bool up, int pin)
    {
        Reveal(Item, up);
        if (up) GameParameter.UpdateAll(Item.GameObject);
        Fire(pin);
    }
}
