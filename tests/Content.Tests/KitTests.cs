using Content.Kit;
using VIDA;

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

    [Fact]
    public void Windows_reach_the_states_that_their_owners_wait_for()
    {
        var window = Open<WindowController>();
        window.Open();
        Frames();
        Assert.True(window.IsOpened);
        window.Close();
        Frames();
        Assert.True(window.IsClosed);

        var dialog = Open<UIWindow>();
        Assert.True(dialog.IsOpened);
        dialog.Close();
        Frames();
        Assert.False(dialog.GameObject.Active);
    }

    [Theory]
    [InlineData("Gallery/Kit")]
    [InlineData("Gallery/Window")]
    [InlineData("Gallery/Picker")]
    [InlineData("UI/Dialogs/TitledQuestion")]
    public void Buttons_are_large_enough_and_can_be_reached(string path)
    {
        Objects.Copy(Resources.Load<GameObject>(path)!, sheet);
        Frames();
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

    [Fact]
    public void A_star_of_an_earlier_battle_stays_lit_on_the_result_screen()
    {
        var template = Resources.Load<GameObject>("UI/QuestResult")!.InChildren<BattleResultMissionDetail>(inactive: true)!.ItemTemplate!;
        Assert.Equal((1, 0), (LitAfter("clear", "off"), LitAfter("off")));
        Assert.Equal(1, LitAfter("on"));

        float LitAfter(params string[] triggers)
        {
            var star = Objects.Copy(template, sheet).Star!;
            foreach (string trigger in triggers)
            {
                GameUtility.SetAnimatorTrigger(star, trigger);
                Frames();
            }
            return star.Transform.Find("Lit")!.GameObject.Get<Image>()!.Color.A;
        }
    }

    private T Open<T>() where T : Component
    {
        Application.IsPlaying = false;
        var template = Ui.Window<T>(typeof(T).Name);
        Application.IsPlaying = true;
        var window = Objects.Copy(template, sheet);
        Frames();
        return window;
    }

    private static void Frames()
    {
        for (int i = 0; i < 20; i++) GameLoop.Step(1 / 30.0);
    }
}
