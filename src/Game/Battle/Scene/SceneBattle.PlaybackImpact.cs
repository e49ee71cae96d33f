namespace VIDA;

// A blow stops time for a moment, the longer the more it takes. A heavy one shakes the picture too.
public partial class SceneBattle
{
    private const float StopRate = 0.05f;
    private const float ShortestStop = 0.05f;
    private const float LongestStop = 0.13f;

    /// <summary>From this share of the HP on a blow is heavy.</summary>
    private const float HeavyBlow = 0.3f;

    private static void FeelBlow(TacticsUnitController hurt, int damage)
    {
        if (hurt.Unit is not { } unit || unit.GetMaximumHP() <= 0) return;
        float share = Math.Clamp(damage / (float)unit.GetMaximumHP(), 0, 1);
        TimeManager.StartHitSlow(StopRate, float.Lerp(ShortestStop, LongestStop, share));
        if (share < HeavyBlow || Camera.Main is not { } camera) return;
        var shake = camera.GameObject.Add<CameraShakeEffect>();
        (shake.Duration, shake.FrequencyX, shake.FrequencyY) = (0.25f, 22, 26);
        shake.AmplitudeX = shake.AmplitudeY = share * 0.5f;
    }
}
