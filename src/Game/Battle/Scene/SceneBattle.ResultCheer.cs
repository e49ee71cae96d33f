using System.Collections;

namespace VIDA;

public partial class SceneBattle
{
    private const string CheerClip = "CHEER";

    /// <summary>How far from the middle the crew stands, as parts of the picture's height: the result covers the right and the top.</summary>
    private const float AsideOfResult = 0.42f, BelowResult = 0.2f;

    /// <summary>Everybody who still stands turns to the player and cheers.</summary>
    private void Cheer()
    {
        var crew = mTacticsUnits.FindAll(static figure => figure && figure.Unit is { Side: EUnitSide.Player, IsDead: false, IsGimmick: false, IsEntry: true });
        if (crew.Count == 0 || Camera.Main is not { } camera) return;
        foreach (var figure in crew) StartTask(Cheer(figure, camera.Transform.Position));

        GetCameraTargetView(out var center, out float distance, [.. crew.Select(static figure => figure.Transform.Position)]);
        float height = 2 * distance * MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        InterpCameraTarget(center + (camera.Transform.Right * AsideOfResult + camera.Transform.Up * BelowResult) * height);
    }

    private static IEnumerator Cheer(TacticsUnitController figure, Vector3 player)
    {
        figure.AutoUpdateRotation = false;
        figure.LookAt(player);
        figure.LoadUnitAnimationAsync(CheerClip, "cheer0", false);
        while (figure && figure.IsLoading) yield return null;
        if (figure) figure.PlayAnimation(CheerClip, true, 0.2f);
    }
}
