namespace VIDA;

/// <summary>Holds a figure's head to one side, whatever its clips do.</summary>
public class HeadTurn : Component
{
    private const string HeadBoneName = "Bip001 Head", NeckBoneName = "Bip001 Neck", Spine1BoneName = "Bip001 Spine1";
    private const float NeckRotateInHead = 0.25f, Spine1RotateInHead = 0.25f;

    private static readonly (string Bone, float Share)[] Parts = [(HeadBoneName, 1), (NeckBoneName, NeckRotateInHead), (Spine1BoneName, Spine1RotateInHead)];

    /// <summary>Degrees, to the figure's right.</summary>
    [NonSerialized] public float Angle;

    private readonly List<Bone> bones = [];

    protected override void Start()
    {
        foreach (var (name, share) in Parts)
            if (GameUtility.findChildRecursively(Transform, name) is { } bone) bones.Add(new(bone, share));
    }

    // After the clips. One that leaves a bone alone finds it turned already.
    protected override void LateUpdate()
    {
        foreach (var bone in bones) bone.Turn(Angle);
    }

    private sealed class Bone(Transform place, float share)
    {
        private Quaternion posed = place.LocalRotation, turned = place.LocalRotation;

        public void Turn(float angle)
        {
            if (!place) return;
            if (place.LocalRotation != turned) posed = place.LocalRotation;
            place.LocalRotation = turned = posed * Angles.Euler(0, angle * share, 0);
        }
    }
}
