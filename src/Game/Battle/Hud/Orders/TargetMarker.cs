namespace VIDA;

/// <summary>Lifts the mark over a target when the camera looks from above.</summary>
public class TargetMarker : Component
{
    private const float UpViewHeight = 0.65f;

    private Transform? m_Transform;

    protected override void Awake() => m_Transform = Transform;

    protected override void LateUpdate() =>
        m_Transform!.LocalPosition = new(0, SceneBattle.Instance.OrNull()?.isUpView == true ? UpViewHeight : 0, 0);
}
