using VIDA;

namespace Tessaril;

// Whether a control bears a sign: a red one, an arrow or a ribbon.
internal sealed partial class Visit
{
    private void AwaitSign(string name, bool shown) => visitor.Until($"{name} has {(shown ? "a" : "no")} sign", () => IsMarked(name) == shown);

    /// <summary>Nothing where no such control is there.</summary>
    private static bool? IsMarked(string name)
    {
        var named = Objects.All<Selectable>().Where(control => Visitor.Readings(control.GameObject.Name).Contains(name) ||
            control.AllInChildren<Label>().Any(label => Visitor.Readings(label.Text).Contains(name))).ToArray();
        return named is [] ? null : named.SelectMany(static control => control.AllInChildren<Graphic>())
            .Any(static part => part is { Enabled: true, GameObject.Name: "Badge" or "Tag" } && Visitor.IsShown(part));
    }
}
