using System.Collections;

namespace VIDA;

/// <summary>One line that somebody says. The first tap completes it, the second goes on.</summary>
public abstract class EventAction_Speech : EventAction
{
    /// <summary>Lines of one actor share a bubble.</summary>
    public string ActorID = "";

    /// <summary>Gives the name.</summary>
    public string UnitID = "";

    /// <summary>After a tab the text may name a voice, as "sheet.cue".</summary>
    public string TextID = "";

    /// <summary>The script goes on and leaves the line standing.</summary>
    public bool Async;

    protected string Words { get; private set; } = "";
    protected string[]? VoicePair { get; private set; }
    protected UnitParam? Unit { get; private set; }

    /// <summary>Stands in for a text that has no words, such as one that is only a voice.</summary>
    protected virtual string Wordless => TextID;

    public static string[]? GetIDPair(string? voice) => voice?.Split('.', 2) is [not "", not ""] pair ? pair : null;

    public override string[]? GetUnManagedAssetListData()
    {
        LoadTextData();
        return GetUnManagedStreamAssets(VoicePair);
    }

    protected void LoadTextData()
    {
        string[] parts = TextID == "" ? [""] : LocalizedText.Get(TextID).Split('\t');
        (Words, VoicePair) = (parts[0] == "" ? Wordless : parts[0], GetIDPair(parts.ElementAtOrDefault(1)));
        if (parts.Length > 1 && VoicePair is null) EngineLog.Error("Invalid Voice ID: " + parts[1]);
        Unit = UnitID is "" or EventDialogBubbleCustom.PlayerTag ? null : GameManager.Instance.MasterParam.FindUnitParam(UnitID);
    }
}

public abstract class EventAction_Speech<T> : EventAction_Speech where T : SpeechBubble<T>
{
    private T? template;

    public override bool IsPreloadAssets => true;

    protected T? Bubble { get; private set; }
    protected abstract string AssetPath { get; }
    protected abstract EventDialogBubble.Anchors Anchor { get; }
    protected virtual string Speaker => Unit?.name ?? "???";

    public override IEnumerator PreloadAssets()
    {
        LoadTextData();
        return Load<T>(AssetPath, loaded => template = loaded, complain: true);
    }

    public override void PreStart()
    {
        Bubble = EventBubble<T>.Find(ActorID) is { } found && found.Anchor == Anchor ? found : Place(template);
        if (Bubble == null) return;
        (Bubble.BubbleID, Bubble.Anchor) = (ActorID, Anchor);
        Bubble.AdjustWidth(Words);
    }

    public override void Update()
    {
        if (!Async && Bubble is { Finished: true, IsVoicePlaying: false } && EventScript.MessageAutoForward()) Forward();
    }

    public override bool Forward()
    {
        if (Async || Bubble == null) return false;
        if (!Bubble.Finished)
        {
            Bubble.Skip();
            return false;
        }
        Leave();
        Bubble.Forward();
        ActivateNext();
        return true;
    }

    public override bool OnEventSkip()
    {
        SkipImmediate();
        return true;
    }

    public override void SkipImmediate()
    {
        GoToEndState();
        ActivateNext();
    }

    public override void GoToEndState()
    {
        Leave();
        Bubble.OrNull()?.Close();
    }

    /// <summary>The line is given to the bubble.</summary>
    protected abstract void Show(T bubble);

    /// <summary>The line is over, however it ended.</summary>
    protected virtual void Leave()
    {
    }

    protected override void OnActivate()
    {
        if (Bubble.OrNull() is not { } bubble)
        {
            ActivateNext(); // nobody could ever tap it away
            return;
        }
        EventScript.RestartMessageAuto();
        bubble.TakePlace();
        if (VoicePair is [var sheet, var cue]) (bubble.VoiceSheetName, bubble.VoiceCueName) = (sheet, cue);
        bubble.SetName(Speaker);
        bubble.SetBody(Words);
        EventScript.AddBackLog(Speaker, EventDialogBubbleCustom.ReplaceText(Words));
        if (!GlobalVars.IsTutorialEnd) AnalyticsManager.TrackAnalyticsEvent(TextID); // some lines mark how far new players get
        Show(bubble);
        bubble.Open();
        if (Async) GoOn();
    }

    protected virtual void GoOn() => ActivateNext();
}
