using System.Collections;

namespace VIDA;

// A blow stops time for a moment, the longer the more it takes. A heavy one shakes the picture too.
public partial class SceneBattle
{
    private const float StopRate = 0.05f;
    private const float ShortestStop = 0.05f;
    private const float LongestStop = 0.13f;

    /// <summary>From this share of the HP on a blow is heavy.</summary>
    private const float HeavyBlow = 0.3f;

    /// <summary>The spark flies by then, and the face shows pain: that is the picture to hold.</summary>
    private const float StrikesHome = 0.07f;

    private static IEnumerator FeelBlow(TacticsUnitController hurt, int damage)
    {
        if (hurt.Unit is not { } unit || unit.GetMaximumHP() <= 0) yield break;
        yield return WaitFor.Seconds(StrikesHome);
        float share = Math.Clamp(damage / (float)unit.GetMaximumHP(), 0, 1);
        TimeManager.StartHitSlow(StopRate, float.Lerp(ShortestStop, LongestStop, share));
        if (share < HeavyBlow || Camera.Main is not { } camera) yield break;
        var shake = camera.GameObject.Add<CameraShakeEffect>();
        (shake.Duration, shake.FrequencyX, shake.FrequencyY) = (0.25f, 22, 26);
        shake.AmplitudeX = shake.AmplitudeY = share * 0.5f;
    }
}
