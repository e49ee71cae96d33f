namespace VIDA;

/// <summary>Says which version of the game this is, as friends may ask each other.</summary>
public class ProgramVersion : Component
{
    protected override void Awake() => this.Get<Label>()!.Text = LocalizedText.Get("sys.VERSION", Application.Version);
}
