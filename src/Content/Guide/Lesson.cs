using static VIDA.FlowNode_Highlight;
using Anchors = VIDA.EventDialogBubble.Anchors;

namespace Content.Guide;

/// <summary>What the guide shows once. Each is a bit that the server keeps, so new ones go at the end.</summary>
internal enum Topic { Opening, Skipped, Home, Quest, Party, Turn, Strike, Facing, Back, Doors, Cards, Forge, Armour, Growth, Unit, Bonds, Kiln, Invitation, Welcome }

/// <summary>Builds a lesson, line by line, into the graph of a screen. It is given unless the player has had it or has sent the guide away.</summary>
internal sealed class Lesson
{
    private readonly Topic topic;
    private readonly FlowNode? known;
    private FlowNode last;
    private PinRef pin;

    /// <summary>Begins when that output fires.</summary>
    public Lesson(FlowNode from, PinRef output, Topic topic) => (this.topic, known, pin) = (topic, last = from.Link(output, Had(from, topic, Topic.Skipped)), "False");

    /// <summary>One that is given every time, since the player has asked for it.</summary>
    public Lesson(FlowNode from, PinRef output) => (last, pin) = (from, output);

    /// <summary>What is taught in the same place once this is known and that node has an occasion for it.</summary>
    public Lesson Next(Topic next, FlowNode asked, PinRef occasion) => new(known!.Link("True", asked), occasion, next);

    /// <summary>Output 2 if the player has had any of these, else 3.</summary>
    public static FlowNode_CheckTutorialFlag Had(EngineObject on, params Topic[] topics) =>
        on.Node<FlowNode_CheckTutorialFlag>(n => n.mTutorialFlags = (TutorialFlags)topics.Sum(static topic => 1 << (int)topic));

    public static FlowNode_SetTutorialFlag Note(EngineObject on, Topic topic) => on.Node<FlowNode_SetTutorialFlag>(n => n.FlagID = topic.ToString());

    /// <summary>A line of the table "guide", about a part of the same screen or one that has that id. A tap goes on.</summary>
    public Lesson Say(string line, Anchors place, Component? at = null, string id = "") => Then(Line(line, place, at, id, true), HIGHLIGHT, NEXT);

    /// <summary>The last words, which invite to a click. That goes on and does its work at once, but any other goes on, too. Without a target, all clicks do their work.</summary>
    public Lesson Invite(string line, Anchors place, string id = "") => Then(Line(line, place, null, id, true, letsThrough: true), HIGHLIGHT, NEXT);

    /// <summary>Waits until the player walks to that cell of the battlefield, or anywhere else with the keys.</summary>
    public Lesson AskToWalk(string line, Anchors place, int x, int y, FlowNode_TutorialTrigger walks) => Then(last.Node<FlowNode_HighlightGrid>(n =>
    {
        (n.TextID, n.dialogBubbleAnchor) = ("guide." + line, place);
        (n.gridX, n.gridY) = (x, y);
        n.portraitvisible = true;
    }), HIGHLIGHT, "Output").Then(walks, "Activate", "Triggered");

    /// <summary>Waits until the player presses the button. Whatever has to be clicked needs this: a line that is only said takes the click for itself.</summary>
    public Lesson Ask(string line, Anchors place, Selectable button)
    {
        last.Link(pin, Line(line, place, button, "", false), HIGHLIGHT);
        string pressed = "LESSON_" + line;
        button.Click(pressed).Get<ButtonEvent>()!.GetEvent(pressed)!.ignoreLock = true; // what the press does may lock all buttons first
        (last, pin) = (last.Event(pressed).Link(Had(last, topic, Topic.Skipped)), "False"); // it will be pressed again, long after the lesson
        return this;
    }

    /// <summary>The lesson counts from here on, for a screen that may be gone before its button has been heard.</summary>
    public Lesson Noted() => Noted(topic);

    /// <summary>The lesson that led here counts now, since its own screen may be gone before it has heard its button.</summary>
    public Lesson Noted(Topic before) => Then(Note(last, before), FlowNode_SetTutorialFlag.PIN_ID_SET, FlowNode_SetTutorialFlag.PIN_ID_NOUPDATE);

    public Lesson End() => Noted().Leave();

    /// <summary>The guide steps aside.</summary>
    public Lesson Leave() => Then(last.Node<FlowNode_HighlightObject>(static n => n.inOpening = true), REMOVE, "Output");

    public void Leads(FlowNode next, PinRef input) => last.Link(pin, next, input);

    /// <summary>In a battle, only one thing can be touched until it has been. The mask has the words.</summary>
    public Lesson Mask(FlowNode_TutorialMask.eComponentId over, string mask) =>
        Then(last.Node<FlowNode_TutorialMask>(n => (n.ComponentId, n.MaskPath) = (over, mask)), FlowNode_TutorialMask.PIN_IN_CREATE, FlowNode_TutorialMask.PIN_OUT_DESTORY);

    private FlowNode_HighlightObject Line(string line, Anchors place, Component? at, string id, bool tap, bool letsThrough = false) => last.Node<FlowNode_HighlightObject>(n =>
        (n.TextID, n.dialogBubbleAnchor, n.HighlightTarget, n.TargetID, n.interactable, n.letsThrough, n.portraitvisible, n.inOpening) =
            ("guide." + line, place, at?.GameObject, id, tap, letsThrough, true, true));

    public Lesson Then(FlowNode next, PinRef input, PinRef output)
    {
        (last, pin) = (last.Link(pin, next, input), output);
        return this;
    }
}
