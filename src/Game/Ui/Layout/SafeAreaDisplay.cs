namespace VIDA;

/// <summary>Writes out the part of the screen that is safe to use. It serves while a scene is made, and leaves when that is played.</summary>
public class SafeAreaDisplay : Component
{
    private const string Green = "00ff00";

    public Label? SafeArea;

    protected override void Start() => Objects.Destroy(GameObject);

    protected override void Update()
    {
        var area = SetCanvasBounds.GetSafeArea(bgScale: false);
        SafeArea.OrNull()?.Text = Line('x', area.XMin) + Line('y', area.YMin) + Line('w', area.Width) + Line('h', area.Height);

        static string Line(char name, float value) => $"<color=#{Green}>rect_{name} = {value}</color>\n";
    }
}
