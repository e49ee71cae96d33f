using System.Collections;

namespace VIDA;

/// <summary>From here on the player may skip, read back, and let lines go on by themselves.</summary>
public abstract class OfferSkipAction : InstantAction
{
    private EventQuit? template, mQuit;

    public override bool IsPreloadAssets => true;

    protected abstract string AssetPath { get; }

    public override IEnumerator PreloadAssets() => Load<EventQuit>(AssetPath, loaded => template = loaded);

    public override void PreStart()
    {
        mQuit = EventQuit.Find() ?? Place(template);
        mQuit.OrNull()?.OnClick = OnSkip;
    }

    protected abstract void OnSkip();

    protected override void Act()
    {
        if (!mQuit) return;
        mQuit!.GameObject.SetActive(true);
        mQuit.Transform.SiblingIndex = int.MaxValue;
        EventScript.ActiveButtons(true);
    }
}

/// <summary>Skipping leaves the stage as the scene would have left it.</summary>
public class EventAction_EnableQuit : OfferSkipAction
{
    public string analyticsEventToSendOnSkip = "";

    protected override string AssetPath => "UI/BtnSkip_movie";

    protected override void OnSkip()
    {
        if (!Sequence) return;
        GlobalVars.IsSkipQuestDemo = true;
        Sequence!.GoToEndState();
        GameUtility.SetGameObjectActive(EventQuit.Find(), false);
        if (analyticsEventToSendOnSkip != "") AnalyticsManager.TrackAnalyticsEvent(analyticsEventToSendOnSkip);
    }
}

/// <summary>Skipping goes to where it is forbidden again.</summary>
public class Event2dAction_QuitEnable : OfferSkipAction
{
    protected override string AssetPath => "Event2dAssets/BtnSkip";

    protected override void OnSkip() => Sequence.OrNull()?.OnQuit();
}

public class EventAction_DisableQuit : InstantAction
{
    protected override void Act()
    {
        if (EventQuit.Find() is not { } button) return;
        button.GameObject.SetActive(false);
        EventScript.ActiveButtons(false);
    }
}

/// <summary>Where a skipped scene of portraits goes on.</summary>
public class Event2dAction_QuitDisable : EventAction_DisableQuit;
