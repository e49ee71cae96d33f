namespace Content.Tests;

public sealed class KitTests : IDisposable
{
    private readonly Transform sheet;

    public KitTests()
    {
        GameLoop.Reset();
        Application.IsPlaying = true;
        sheet = new GameObject("Sheet", typeof(Canvas), typeof(Raycaster)).Transform;
    }

    public void Dispose()
    {
        GameLoop.Reset();
        Application.IsPlaying = false;
    }

    [Theory]
    [InlineData("Gallery/Kit")]
    [InlineData("Gallery/Window")]
    [InlineData("Gallery/Picker")]
    [InlineData("UI/Dialogs/TitledQuestion")]
    public void Buttons_are_large_enough_and_can_be_reached(string path)
    {
        Objects.Copy(Resources.Load<GameObject>(path)!, sheet);
        for (int i = 0; i < 20; i++) GameLoop.Step(1 / 30.0);
        var buttons = sheet.AllInChildren<Button>();
        Assert.NotEmpty(buttons);
        Assert.All(buttons, button =>
        {
            var rect = (RectTransform)button.Transform;
            Assert.True(rect.Rect.Width >= 34 && rect.Rect.Height >= 34, $"{button} is only {rect.Rect.Width} x {rect.Rect.Height}.");
            var hits = new List<Graphic>();
            var middle = rect.ToWorld(new Vector3(rect.Rect.Center, 0));
            Canvases.Hits(new(middle.X, middle.Y), hits);
            bool scrolledAway = button.InParents<ScrollView>() is not null && hits.TrueForAll(hit => hit.GameObject != button.GameObject);
            Assert.True(scrolledAway || hits[0].GameObject == button.GameObject, $"{hits.FirstOrDefault()} lies over {button}.");
        });
    }
}
