/*
 * Shows captions and clears them away. PreloadAssets fetches the template, PreStart finds or makes
 * the bubble, and OnActivate fills and opens it. A tap leaves the bubble open for the next caption
 * with its ActorID, until Event2dAction_EndTelop or a skip closes it.
 */
using System.Collections;

namespace VIDA;

/// <summary>Words in the middle of the screen that nobody says. They wait for a tap, also where lines go on by themselves.</summary>
public class Event2dAction_Telop : EventAction
{
    public string ActorID = "2DPlus";
    public string TextID = "";

    /// <summary>White letters.</summary>
    public bool TextColor;
    public TextPositionTypes TextPosition;

    private EventTelopBubble? template, mBubble;

    public enum TextPositionTypes
    {
        Left = 0,
        Center = 1,
        Right = 2,
    }

    public override bool IsPreloadAssets => true;

    /// <summary>
    /// A TextID without a localized text is shown as it stands.
    /// </summary>
    private string Words => LocalizedText.Get(TextID) is { Length: > 0 } text ? text : TextID;

    public override IEnumerator PreloadAssets() => Load<EventTelopBubble>("Event2dAssets/TelopBubble", loaded => template = loaded);

    public override void PreStart()
    {
        mBubble = EventTelopBubble.Find(ActorID) ?? Place(template);
        mBubble.OrNull()?.BubbleID = ActorID;
        mBubble.OrNull()?.AdjustWidth(Words);
    }

    public override bool Forward()
    {
        // The first tap only completes the words and returns false; the one that finds them
        // finished goes on.
        bool read = mBubble is { Finished: true };
        if (read) ActivateNext();
        else mBubble.OrNull()?.Skip();
        return read;
    }

    public override bool OnEventSkip()
    {
        mBubble.OrNull()?.Close();
        ActivateNext();
        return true;
    }

    protected override void OnActivate()
    {
        if (mBubble == null)
        {
            // Without a bubble Forward could never succeed, and the script would hang here.
            ActivateNext();
            return;
        }
        mBubble.TakePlace();
        mBubble.Transform.SiblingIndex = int.MaxValue;
        (mBubble.TextColor, mBubble.TextPosition) = (TextColor, TextPosition);
        mBubble.SetBody(Words);
        mBubble.Open();
        // Comes after the bubble has moved in front of its siblings, or it could cover the
        // buttons.
        EventScript.SetButtonFront();
    }
}

public class Event2dAction_EndTelop : InstantAction
{
    protected override void Act() => EventTelopBubble.CloseAll();
}
