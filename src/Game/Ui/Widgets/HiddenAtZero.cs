namespace VIDA;

/// <summary>A line that tells what is missing, and is seen only while something is. It keeps its room, so that nothing beside it moves.</summary>
public class HiddenAtZero : Component
{
    public Label Number;

    protected override void Update() => this.Get<CanvasGroup>()!.Alpha = Number.Text == "0" ? 0 : 1;
}
