/*
 * Tests when particle systems emit, how many particles they hold and how long they count as alive.
 * Each test sets up systems from System_, which loop unless told otherwise, runs some frames and
 * checks the outcome. The numbers fit steps of 0.1 s, with time 0 in the first frame.
 */
namespace Engine.Tests;

public class ParticleTests : EngineTest
{
    [Fact]
    public void An_effect_lives_from_its_activation_until_the_last_particle_is_gone()
    {
        var system = System_();
        (system.Looping, system.Duration, system.Rate, system.Lifetime) = (false, 0.5f, 0, 0.35f);
        system.Bursts = [new(0.2f, 7)];

        Assert.True(system.IsAlive());
        Frame(4);
        Assert.Equal(7, system.Count);
        Frame(2);
        Assert.Equal(0.5f, system.Time, 4);
        // The time is up, but particles born at 0.2 live until 0.55.
        Assert.True(system.IsAlive());
        Frame(5);
        Assert.Equal(0.5f, system.Time, 4); // others wait for it to stay there
        Assert.Equal(0, system.Count);
        Assert.False(system.IsAlive());
    }

    [Fact]
    public void A_looping_system_repeats_its_bursts_and_stops_when_told()
    {
        var system = System_();
        (system.Duration, system.Rate, system.Lifetime) = (1, 0, 100);
        system.Bursts = [new(0, 1)];
        Frame(32);
        // Time has run to 3.1, so the burst came at 0, 1, 2 and 3.
        Assert.Equal(4, system.Count);
        system.Stop();
        Frame(20);
        Assert.Equal(4, system.Count);
        system.Clear();
        Assert.False(system.IsAlive());
    }

    [Fact]
    public void The_steady_stream_keeps_its_rate_below_the_limit()
    {
        var system = System_();
        (system.Rate, system.Lifetime, system.Most) = (25, 100, 60);
        Frame(11);
        Assert.Equal(25, system.Count);
        // Another 10 s would add 250, but Most ends the stream at 60.
        Frame(100);
        Assert.Equal(60, system.Count);
    }

    [Fact]
    public void A_tree_is_alive_while_a_system_below_is()
    {
        ParticleSystem top = System_(), below = System_();
        below.Transform.SetParent(top.Transform);
        (top.Looping, top.Duration, top.Rate) = (false, 0.1f, 0);
        (below.Looping, below.Duration, below.Rate) = (false, 1, 0);
        Frame(5);
        // top ended after 0.1 s without particles; below runs for 1 s.
        Assert.False(top.IsAlive(children: false));
        Assert.True(top.IsAlive());
    }

    private static ParticleSystem System_() => new GameObject("Effect").Add<ParticleSystem>();
}
