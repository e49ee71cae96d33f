namespace VIDA;

// Cameras that fly through a skill as its clips have it.
public partial class TacticsUnitController
{
    /// <summary>How quickly, within a clip, the camera gets from where it was to where the clip has it.</summary>
    private const float CameraInterpRate = 4;

    private const string CarriedTarget = "Enm_Distance_dummy";
    private static readonly string[] ClipCameras = ["Camera001", "Camera002"];

    /// <summary>Where a camera was.</summary>
    public record struct CameraState(Vector3 Position, Quaternion Rotation)
    {
        public static readonly CameraState Default;

        public void CacheCurrent(Camera? camera)
        {
            if (camera) (Position, Rotation) = (camera!.Transform.Position, camera.Transform.Rotation);
        }
    }

    /// <summary>The pose of one of a clip's cameras, seen from the figure.</summary>
    public void CalcCameraPos(AnimationClip clip, float normalizedTime, int cameraIndex, out Vector3 pos, out Quaternion rotation)
    {
        var (root, camera) = Probe(clip, normalizedTime, ClipCameras, ClipCameras[cameraIndex == 0 ? 0 : 1]);
        pos = (camera.Position - Transform.Position + RootMotionInverse) * (SceneBattle.Instance.OrNull()?.CloseUpRoom ?? 1);
        rotation = camera.Rotation * GameUtility.Yaw180;
        Objects.DestroyNow(root);
    }

    /// <summary>Where a clip carries the target.</summary>
    public void CalcEnemyPos(AnimationClip clip, float normalizedTime, out Vector3 pos, out Quaternion rotation)
    {
        var (root, carried) = Probe(clip, normalizedTime, [CarriedTarget], CarriedTarget);
        pos = carried.Position + RootMotionInverse;
        rotation = root.Transform.Rotation * (carried.LocalRotation * Angles.Euler(90, 0, 0));
        Objects.DestroyNow(root);
    }

    public void AnimateCamera(AnimationClip cameraClip, float normalizedTime, int cameraIndex = 0) =>
        AnimateCameraInterpolated(cameraClip, normalizedTime, 1, CameraState.Default, cameraIndex);

    public void AnimateCameraInterpolated(AnimationClip cameraClip, float normalizedTime, float interpRate, CameraState startState, int cameraIndex = 0)
    {
        CalcCameraPos(cameraClip, normalizedTime, cameraIndex, out var pos, out var rotation);
        pos += Transform.Position;
        if (interpRate < 1)
        {
            interpRate = Math.Max(interpRate, 0);
            pos = Vector3.Lerp(startState.Position, pos, interpRate);
            rotation = Quaternion.Slerp(startState.Rotation, rotation, interpRate);
        }
        SetActiveCameraPosition(pos, (mSkillVars?.mCameraShakeOffset ?? Quaternion.Identity) * rotation);
    }

    public void SetActiveCameraPosition(Vector3 position, Quaternion rotation)
    {
        if (mSkillVars?.mActiveCamera.OrNull() is not { } camera) return;
        camera.Transform.Position = position;
        camera.Transform.Rotation = rotation;
    }

    private void ChooseCamera(int id)
    {
        if (id > 1) DebugUtility.LogError("Invalid CameraID: " + id);
        mSkillVars!.mCameraID = id > 1 ? 0 : id;
    }

    // Clips move objects by name, so there must be some for a moment.
    private (GameObject Root, Transform Wanted) Probe(AnimationClip clip, float normalizedTime, string[] names, string wanted)
    {
        var root = new GameObject("Probe");
        root.Transform.SetParent(Transform, keepWorld: false);
        foreach (string name in names) new GameObject(name).Transform.SetParent(root.Transform, keepWorld: false);
        clip.Sample(root, normalizedTime * clip.Length);
        return (root, root.Transform.Find(wanted)!);
    }
}
