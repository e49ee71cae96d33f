using VIDA.Tests.Battle.Figures;

namespace VIDA.Tests.Battle.Hud;

public class PopupTests : FigureTest
{
    [Fact]
    public void What_is_told_of_a_figure_goes_along_with_it_and_stays_when_it_is_gone()
    {
        var (pushed, bystander) = (Figure(), Figure(new(2, 0, 0)));
        var (scene, camera) = Stage();
        var (own, others) = (Place(scene.PopupHpHealNumber(pushed, 40)), Place(scene.PopupHpHealNumber(bystander, 5)));

        scene.LayoutPopups(camera);
        Assert.True(own.AnchoredPosition.X < others.AnchoredPosition.X);
        pushed.Transform.Position = bystander.Transform.Position;
        scene.LayoutPopups(camera);
        Assert.Equal(others.AnchoredPosition, own.AnchoredPosition);

        Objects.DestroyNow(pushed.GameObject);
        scene.LayoutPopups(camera);
        Assert.Equal(others.AnchoredPosition, own.AnchoredPosition);

        static RectTransform Place(GameObject? popup) => (RectTransform)popup!.Transform;
    }

    [Fact]
    public void Without_a_gauge_words_come_closer_to_the_head()
    {
        LoadMaster();
        var unit = new Unit();
        Assert.True(unit.SetupDummy(EUnitSide.Enemy, "UN_ROVAN", 1, 1, 0, "JB_SWORD", 1));
        var (hurt, missed) = (Figure(unit: unit), Figure(new(2, 0, 0)));
        var (scene, camera) = Stage();
        hurt.InitHPGauge(scene.OverlayCanvas, new GameObject("Gauge", typeof(RectTransform)).Add<UnitGauge>());
        var (overGauge, overHead) = (scene.PopupHpHealNumber(hurt, 40)!, scene.PopupHpHealNumber(missed, 5)!);
        scene.LayoutPopups(camera);
        Assert.True(((RectTransform)overHead.Transform).AnchoredPosition.Y < ((RectTransform)overGauge.Transform).AnchoredPosition.Y - 20);
    }

    [Fact]
    public void Digits_are_as_wide_as_they_are_drawn_without_their_shadow()
    {
        var popup = new GameObject("Number", typeof(RectTransform)).Add<DamagePopup>();
        popup.DigitSprites = [.. Enumerable.Repeat(new Sprite(new Texture2D(100, 120)) { PixelsPerUnit = 200, Outside = new(10, 20, 10, 0) }, 10)];
        popup.Value = 40;
        Step(0.05f);
        Assert.Equal([new(40, 50), new(40, 50)], popup.AllInChildren<Image>().Select(static digit => ((RectTransform)digit.Transform).SizeDelta));
    }

    private static (SceneBattle Scene, Camera Camera) Stage()
    {
        var camera = new GameObject("Camera").Add<Camera>();
        camera.Transform.Position = new(0, 1, -10);
        var scene = new GameObject("Scene").Add<SceneBattle>();
        scene.InitTouchArea();
        scene.mHpHealTemplate = new GameObject("Number", typeof(RectTransform)).Add<DamagePopup>();
        return (scene, camera);
    }
}
