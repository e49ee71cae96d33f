namespace Content.Kit;

/// <summary>What takes the player's mouse and keys in a scene, and answers each click with a few tiles.</summary>
public static class Hands
{
    private const int Tiles = 7;

    public static GameObject Make()
    {
        var hands = new GameObject("Events");
        var burst = Ui.MakeRect("Tap").GameObject.Add<UIParticleSystem>();
        burst.GameObject.SetActive(false);
        burst.Transform.SetParent(hands.Transform, keepWorld: false);
        burst.loop = false;
        burst.duration = 0.1f;
        burst.emissionRate = 0;
        burst.updateMode = UIParticleSystem.ParticleUpdateMode.UnscaledTime;
        (burst.burstEnable, burst.burst) = (true, new(1));
        burst.burst.Points[0].Count = Tiles;
        (burst.startLifetime, burst.startSpeed, burst.startSize) = (new(0.25f, 0.4f), new(60, 150), new(3, 6));
        burst.startRotation = new(0, 90);
        burst.startColor = new(Skin.Yolk, Color.White);
        (burst.sizeOverLifetimeEnable, burst.sizeOverLifetime) = (true, AnimationCurve.Linear(0, 1, 1, 0));
        hands.Add<VIDA_TouchInputModule>().TouchEffect = burst.GameObject;
        return hands;
    }
}
