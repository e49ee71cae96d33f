using System.Collections;

namespace VIDA;

/// <summary>
/// One command of a story. Its stored fields are the script's; what runs is a copy. A command hands the script on when it is done, or
/// releases it early, goes on beside the later ones and ends quietly.
/// </summary>
public abstract partial class EventAction : DataAsset
{
    public static bool IsPreloading;

    [NonSerialized] public EventScript.Sequence? Sequence;
    [NonSerialized] public EventAction? NextAction;

    /// <summary>The script passes it over.</summary>
    public bool Skip;

    private bool mEnabled;

    public static bool IsLoading => IsPreloading;

    /// <summary>Only such commands are updated and hear taps.</summary>
    public bool enabled
    {
        get => mEnabled;
        set
        {
            if (mEnabled == value) return;
            mEnabled = value;
            if (value) OnActivate();
            else OnInactivate();
        }
    }

    public int indexInSequence => Sequence.OrNull() is { } sequence ? Array.IndexOf(sequence.Actions, this) : -1;

    /// <summary>Whether the sequence has to wait for <see cref="PreloadAssets"/> before it begins.</summary>
    public virtual bool IsPreloadAssets => false;

    protected static Canvas? ActiveCanvas => EventScript.Canvas;
    protected static RectTransform? EventRootTransform => EventScript.EventRootTransform;

    /// <summary>The commands before this one.</summary>
    protected IEnumerable<EventAction> Earlier => Sequence!.Actions.Take(indexInSequence);

    /// <summary>A figure by its unit or its own name, or any object by its id.</summary>
    public static GameObject? FindActor(string? actorID) => string.IsNullOrEmpty(actorID)
        ? null
        : (TacticsUnitController.FindByUnitID(actorID) ?? TacticsUnitController.FindByUniqueName(actorID))?.GameObject ?? GameObjectID.FindGameObject(actorID);

    /// <summary>The middle of a cell, on the ground.</summary>
    public static Vector3 PointToWorld(IntVector2 pt) => GameUtility.RaycastGround(new Vector3(pt.x + 0.5f, 0, pt.y + 0.5f));

    public virtual IEnumerator PreloadAssets()
    {
        yield return null;
    }

    /// <summary>Called for every command before the first one begins.</summary>
    public virtual void PreStart()
    {
    }

    public virtual void Update()
    {
    }

    /// <summary>The player tapped; whether this command took it.</summary>
    public virtual bool Forward() => false;

    /// <summary>The player skipped while this was the last active command.</summary>
    public virtual bool OnEventSkip() => Forward();

    public virtual void SkipImmediate() => ActivateNext();

    /// <summary>Leaves the scene as it would be after this command, at once.</summary>
    public virtual void GoToEndState()
    {
    }

    public virtual bool ReplaySkipButtonEnable() => true;

    /// <summary>Sound files that have to be fetched apart from the usual downloads.</summary>
    public virtual string[]? GetUnManagedAssetListData() => null;

    public void ActivateNext(bool keepActive = false)
    {
        enabled = keepActive;
        var next = NextAction;
        while (next is { Skip: true }) next = next.NextAction;
        next?.enabled = true;
    }

    public override string ToString() =>
        $"[EventAction]\nname:       {GetType().Name}\nSequence:   {Sequence.OrNull()?.GameObject.Name ?? "EMPTY SEQUENCE"}\n" +
        $"indexInSeq: {indexInSequence}\nNextAction: {NextAction.OrNull()?.GetType().Name ?? "NO NEXT ACTION"} ";

    protected virtual void OnActivate()
    {
    }

    protected virtual void OnInactivate()
    {
    }

    /// <summary>Lets the script go on while this command works, if it was asked to.</summary>
    protected void Release(bool async)
    {
        if (async) ActivateNext(keepActive: true);
    }

    /// <summary>Hands on, unless the script was released before.</summary>
    protected void End(bool async)
    {
        if (async) enabled = false;
        else ActivateNext();
    }
}

/// <summary>A command that does its work in one go and hands on.</summary>
public abstract class InstantAction : EventAction
{
    protected abstract void Act();

    protected sealed override void OnActivate()
    {
        Act();
        ActivateNext();
    }
}
