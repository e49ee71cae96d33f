namespace VIDA;

/// <summary>Tells in which folder the player's crew lies.</summary>
public class SaveFolder : Component
{
    protected override void Start() => this.Get<Label>()!.Text = Paths.Persistent;
}
