using System.Collections;

namespace VIDA;

/// <summary>Puts a copy of a template into the story, until it ends.</summary>
public abstract class PropAction : InstantAction
{
    public string ResourceID = "";

    /// <summary>By this later commands find it.</summary>
    public string ObjectID = "";

    /// <summary>It stays as long as the map does.</summary>
    public bool Persistent;

    private GameObject? template, mGO;

    public override bool IsPreloadAssets => ResourceID != "";

    protected virtual string ResourceDir => "";

    public override IEnumerator PreloadAssets() => Load<GameObject>(ResourceDir + ResourceID, loaded => template = loaded, complain: true);

    protected abstract void Arrange(Transform prop);

    protected override void Act()
    {
        if (template == null) return;
        Sequence!.SpawnedObjects.Add(mGO = Objects.Copy(template));
        if (ObjectID != "") mGO.RequireComponent<GameObjectID>()!.ID = ObjectID;
        if (Persistent && TacticsSceneSettings.Instance.OrNull() is { } map) mGO.Transform.SetParent(map.Transform, keepWorld: true);
        Arrange(mGO.Transform);
    }

    protected override void OnDestroy()
    {
        if (mGO && !(Persistent && mGO!.Transform.Parent)) Objects.Destroy(mGO);
    }
}

/// <summary>On the field. Place, angles and scale come on top of the template's.</summary>
public class EventAction_SpawnObject2 : PropAction
{
    public Vector3 Position, Scale = Vector3.One;
    public float Rotate_x, Rotate_y, Rotate_z;

    protected override void Arrange(Transform prop) =>
        (prop.Position, prop.Rotation, prop.LocalScale) = (prop.Position + Position, Angles.Euler(Rotate_x, Rotate_y, Rotate_z) * prop.Rotation, prop.LocalScale * Scale);
}

public class EventAction_DestroyObject : InstantAction
{
    public string TargetID = "";

    protected override void Act() => Objects.Destroy(FindActor(TargetID));
}

public class EventAction_MoveObject : TimedAction
{
    public string TargetID = "";
    public ObjectAnimator.CurveType Curve;
    public Vector3 Position, Rotation;
    public float Time = 1;
    public bool Async;

    protected override float Seconds => Time;
    protected override bool IsAsync => false;

    public override void GoToEndState() => Move(-1);

    protected override bool Begin() => Move(Time) && Time > 0 && !Async;

    // The animator would take one frame more, and undo what the next command does in it.
    protected override void Finish() => Move(-1);

    private bool Move(float seconds)
    {
        if (FindActor(TargetID) is not { } target) return false;
        ObjectAnimator.Get(target).AnimateTo(Position, Angles.Euler(Rotation), seconds, Curve);
        return true;
    }
}

/// <summary>Starts a clip of everything with an id or a name.</summary>
public class EventAction_AnimateObject : InstantAction
{
    public string ObjectID = "", AnimationID = "";

    protected override void Act()
    {
        foreach (var prop in GameObjectID.FindGameObjects(ObjectID).Union(Sequence!.SpawnedObjects.Where(prop => prop.OrNull()?.Name == ObjectID)))
            prop.Get<ClipPlayer>()?.Play(AnimationID);
    }
}

/// <summary>Shows or hides a part of the map: of those with a name, the nearest to a point.</summary>
public class EventAction_ActivateObjectInScene : InstantAction
{
    public VisibleType visibleType;
    public string objectName = "";
    public Vector3 objectPosition;

    public enum VisibleType
    {
        Visible = 0,
        Invisible = 1,
    }

    protected override void Act() => TacticsSceneSettings.LastScene.OrNull()?.AllInChildren<Transform>(true)
        .Where(part => part.GameObject.Name == objectName).MinBy(part => Vector3.DistanceSquared(part.Position, objectPosition))?.GameObject.SetActive(visibleType == VisibleType.Visible);
}

/// <summary>Hangs one thing on another, or on one of its bones; or puts it back.</summary>
public class EventAction_Attach : InstantAction
{
    public bool Detach;
    public string AttachmentID = "", TargetID = "", BoneName = "";

    protected override void Act()
    {
        var (thing, target) = (FindActor(AttachmentID)?.Transform, FindActor(TargetID)?.Transform);
        var holder = BoneName == "" || target is null ? target : GameUtility.findChildRecursively(target, BoneName);
        if (thing is null || (!Detach && holder is null))
        {
            EngineLog.Error($"Can't hang '{AttachmentID}' on '{TargetID}' {BoneName}: one of them doesn't exist.");
        }
        else if (!Detach)
        {
            if (!thing.Get<DefaultParentReference>()) thing.GameObject.Add<DefaultParentReference>().DefaultParent = thing.Parent;
            thing.SetParent(holder, keepWorld: false);
        }
        else if (thing.Get<DefaultParentReference>() is { } home)
        {
            thing.SetParent(home.DefaultParent, keepWorld: true);
            Objects.DestroyNow(home);
        }
    }
}
