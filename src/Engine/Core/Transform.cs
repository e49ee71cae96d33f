namespace Engine;

/// <summary>Place, turn and size of an object, and its place in the tree. Left-handed: y up, z forward; angles in degrees.</summary>
public class Transform : Component
{
    [Stored] private Vector3 localPosition;
    [Stored] private Quaternion localRotation = Quaternion.Identity;
    [Stored] private Vector3 localScale = Vector3.One;

    private Matrix4x4 toWorld = Matrix4x4.Identity;
    private bool moved = true;

    internal List<Transform> Children { get; private set; } = [];

    public Transform? Parent { get; private set; }

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value) return;
            localPosition = value;
            Touch();
            OnLocalPositionSet();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            Touch();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value) return;
            localScale = value;
            Touch();
        }
    }

    public Vector3 LocalEulerAngles
    {
        get => Angles.OfRotation(localRotation);
        set => LocalRotation = Angles.Euler(value.X, value.Y, value.Z);
    }

    public Vector3 Position
    {
        get => ToWorldMatrix.Translation;
        set => LocalPosition = Parent is null ? value : Parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get => Parent is null ? localRotation : Parent.Rotation * localRotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 EulerAngles
    {
        get => Angles.OfRotation(Rotation);
        set => Rotation = Angles.Euler(value.X, value.Y, value.Z);
    }

    /// <summary>Product of all scales from the top down; exact as long as nothing above is turned and stretched.</summary>
    public Vector3 WorldScale => Parent is null ? localScale : Parent.WorldScale * localScale;

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>Takes a point of this object's space to the world.</summary>
    public Matrix4x4 ToWorldMatrix
    {
        get
        {
            if (!moved) return toWorld;
            toWorld = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
            toWorld.Translation = localPosition;
            if (Parent is not null) toWorld *= Parent.ToWorldMatrix;
            moved = false;
            return toWorld;
        }
    }

    public int ChildCount => Children.Count;

    /// <summary>Place among the siblings; clamped, so a huge number means last.</summary>
    public int SiblingIndex
    {
        get => Parent is not null ? Parent.Children.IndexOf(this) : Owner.Scene?.Roots.IndexOf(Owner) ?? 0;
        set
        {
            if (Parent is not null) Reorder(Parent.Children, this, value);
            else if (Owner.Scene is { } scene) Reorder(scene.Roots, Owner, value);
            Parent?.OnChildrenMoved();
        }
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, ToWorldMatrix);

    public Vector3 ToLocal(Vector3 world)
    {
        if (Matrix4x4.Invert(ToWorldMatrix, out var back)) return Vector3.Transform(world, back);

        // A squashed axis has no way back; go by place and turn alone.
        var offset = Vector3.Transform(world - Position, Quaternion.Inverse(Rotation));
        var scale = WorldScale;
        return new(Divide(offset.X, scale.X), Divide(offset.Y, scale.Y), Divide(offset.Z, scale.Z));

        static float Divide(float a, float b) => b == 0 ? 0 : a / b;
    }

    public Transform Child(int index) => Children[index];

    /// <summary>Walks down by child names ("amount/Text_amount"), inactive ones included.</summary>
    public Transform? Find(string path)
    {
        var at = this;
        foreach (var name in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            Transform? next = null;
            foreach (var child in at.Children)
            {
                if (child.IsLeaving || child.Owner.Name != name) continue;
                next = child;
                break;
            }
            if (next is null) return null;
            at = next;
        }
        return at;
    }

    /// <summary>Whether an object is this one or stands above it.</summary>
    public bool IsChildOf(Transform? other)
    {
        for (var t = this; t is not null; t = t.Parent)
            if (ReferenceEquals(t, other)) return true;
        return false;
    }

    public void SetParent(Transform? parent) => SetParent(parent, true);

    /// <summary>Hangs the object under another, or on top. Activity follows at once.</summary>
    public void SetParent(Transform? parent, bool keepWorld)
    {
        if (Gone || ReferenceEquals(parent, Parent)) return;
        if (parent is not null && (parent.Gone || parent.IsChildOf(this)))
        {
            EngineLog.Error($"Can't hang {this} under {parent}.");
            return;
        }
        var (position, rotation, scale) = keepWorld ? (Position, Rotation, WorldScale) : default;
        var from = Parent;
        Link(parent);
        if (keepWorld)
        {
            Position = position;
            Rotation = rotation;
            LocalScale = Parent is null ? scale : Safe(scale, Parent.WorldScale);
        }
        Touch();
        OnParentSet();
        from?.OnChildrenMoved();
        parent?.OnChildrenMoved();
        Lifecycle.ActivityChanged(Owner);

        static Vector3 Safe(Vector3 a, Vector3 b) =>
            new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y, b.Z == 0 ? 0 : a.Z / b.Z);
    }

    /// <summary>Places a copy under its parent without any of the side effects of a move.</summary>
    internal void Link(Transform? parent)
    {
        if (Parent is null) Owner.Scene?.Roots.Remove(Owner);
        else Parent.Children.Remove(this);
        Parent = parent;
        var scene = parent is null ? Owner.Scene : parent.Owner.Scene;
        if (parent is null) scene?.Roots.Add(Owner);
        else parent.Children.Add(this);
        if (!ReferenceEquals(Owner.Scene, scene)) Hierarchy.Assign(Owner, scene);
    }

    /// <summary>Takes the place of the plain transform that an object had before.</summary>
    internal void TakeOver(Transform old)
    {
        (localPosition, localRotation, localScale) = (old.localPosition, old.localRotation, old.localScale);
        Children = old.Children;
        Parent = old.Parent;
        if (Parent is not null) Parent.Children[Parent.Children.IndexOf(old)] = this;
        foreach (var child in Children)
        {
            child.Parent = this;
            child.Touch();
        }
        OnLocalPositionSet();
        OnParentSet();
    }

    /// <summary>A copy or loaded tree has its fields and its place and is about to wake.</summary>
    internal void Arrived()
    {
        Touch();
        OnParentSet();
    }

    /// <summary>Writes the position without telling the rectangle side of it.</summary>
    private protected void PlaceLocally(Vector3 position)
    {
        if (localPosition == position) return;
        localPosition = position;
        Touch();
    }

    /// <summary>Notes that world values must be worked out again, here and below.</summary>
    internal void Touch()
    {
        if (moved) return; // then everything below is marked already
        moved = true;
        OnMoved();
        foreach (var child in Children) child.Touch();
    }

    /// <summary>The local position was written from outside.</summary>
    private protected virtual void OnLocalPositionSet()
    {
    }

    /// <summary>World values were valid and no longer are.</summary>
    private protected virtual void OnMoved()
    {
    }

    private protected virtual void OnParentSet()
    {
    }

    /// <summary>Children came, went or changed order.</summary>
    internal virtual void OnChildrenMoved() => Canvases.Changed(this);

    private static void Reorder<T>(List<T> list, T item, int index)
    {
        list.Remove(item);
        list.Insert(Math.Clamp(index, 0, list.Count), item);
    }
}
