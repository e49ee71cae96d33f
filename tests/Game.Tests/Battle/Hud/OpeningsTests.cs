using VIDA.Tests.Battle.Figures;

namespace VIDA.Tests.Battle.Hud;

public class OpeningsTests : FigureTest
{
    [Theory]
    [InlineData(3, true, false, true)]
    [InlineData(0, true, false, false)] // nothing hides anybody
    [InlineData(3, false, false, false)] // no skill is about the figure
    [InlineData(3, true, true, false)] // a close-up
    public void Ground_opens_before_whom_it_hides_from_the_player(float wall, bool isConcerned, bool isCloseUp, bool opens)
    {
        Ground(x => x == 0 ? wall : 0);
        var camera = new GameObject("Camera").Add<Camera>();
        (camera.Transform.Position, camera.Transform.Rotation) = (new(-2, 5, 4), Angles.Look(new(1, -0.5f, 0)));
        var scene = new GameObject("Scene").Add<SceneBattle>();
        var figure = Figure(new(4.5f, 0, 4));
        scene.mTacticsUnits.Add(figure);
        scene.mIsSkillOnMap = isConcerned;
        scene.mUnitsInBattle.Add(figure);
        if (isCloseUp) scene.mBattleSceneRoot = new GameObject("Stage").Add<BattleSceneSettings>();
        GameLoop.Step(0.1);
        scene.LayoutOpenings(camera);
        Assert.Equal(opens, Shader.Globals.Lists[Shader.Names.Openings][0].W > 0);
    }
}
