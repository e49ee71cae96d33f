namespace VIDA;

/// <summary>A stone that holds a drop, and always faces whoever looks.</summary>
public class GachaStone : Component
{
    public Camera? TargetCamera;

    public string DROP_ID { get; set; } = "";

    protected override void Start() => TargetCamera = TargetCamera.OrNull() ?? Camera.Main;

    protected override void Update()
    {
        if (TargetCamera && TargetCamera!.Transform.Position - Transform.Position is var way && way != default) Transform.Rotation = Angles.Look(way);
    }
}
