namespace VIDA;

/// <summary>Something that happens while a clip plays, from one second of it to another. Each figure has events of its own.</summary>
public abstract class AnimEvent : DataAsset
{
    public float Start;
    public float End;
    private bool mIsEnd;

    public bool IsEnd => mIsEnd;

    public virtual void OnStart(GameObject go) => mIsEnd = false;

    /// <param name="go">The object whose clip plays.</param>
    /// <param name="ratio">How much of the event's time has passed.</param>
    public virtual void OnTick(GameObject go, float ratio)
    {
    }

    public virtual void OnEnd(GameObject go) => mIsEnd = true;
}

/// <summary>An event at a place that moves with a bone.</summary>
public abstract class AnimEventWithTarget : AnimEvent
{
    public const string BONE_NAME_CAMERA = "CAMERA";

    /// <summary>Empty for the figure itself.</summary>
    public string BoneName = "";
    public Vector3 Offset;
    public Vector3 Rotation;
    public bool LocalOffset = true;
    public bool LocalRotation = true;

    /// <summary>Whether the bone may be the camera.</summary>
    protected virtual bool MayFollowCamera => false;

    public void CalcPosition(GameObject go, GameObject prefab, out Vector3 position, out Quaternion rotation) =>
        CalcPosition(go, prefab.Transform.LocalPosition, prefab.Transform.LocalRotation, out position, out rotation);

    public void CalcPosition(GameObject go, Vector3 deltaOffset, Quaternion deltaRotation, out Vector3 position, out Quaternion rotation)
    {
        position = Offset + deltaOffset;
        rotation = Angles.Euler(Rotation) * deltaRotation;
        if (FindReference(go) is not { } reference) return;
        position = LocalOffset ? reference.ToWorld(position) : reference.Position + position;
        if (LocalRotation) rotation = reference.Rotation * rotation;
    }

    /// <summary>The bone; the figure itself without a name; nothing when the figure lacks it.</summary>
    protected Transform? FindReference(GameObject go)
    {
        if (MayFollowCamera && BoneName == BONE_NAME_CAMERA && Camera.Main is { } camera) return camera.Transform;
        return BoneName.Length == 0 ? go.Transform : GameUtility.findChildRecursively(go.Transform, BoneName);
    }
}
