/*
 * Plays short scenes on a bench and checks what a skill, an ailment or a unit's nature leaves
 * behind. Each test sets up its own bench with a user and others placed by their x, brings about
 * the right turn with Await, acts through Use or Afflict, and then reads the units' state. Where a
 * test sets a value by hand, it does so inside Battle.Change.
 */
using VIDA;

namespace Content.Tests;

/// <summary>What skills, ailments and natures do is what their texts promise.</summary>
public sealed class SkillTests : WorldTest
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so this runs before every bench that looks
    /// units, jobs and skills up by name.
    /// </summary>
    public SkillTests() => LoadTables();

    /// <summary>
    /// The twin is of the same kind but not afflicted, and so serves as the clock: against its six
    /// turns a stunned foe gets 5, a fast one 8.
    /// </summary>
    [Theory]
    [InlineData(EUnitCondition.Stun, 5)]
    [InlineData(EUnitCondition.Sleep, 4)]
    [InlineData(EUnitCondition.Stop, 2)]
    [InlineData(EUnitCondition.Slow, 3)]
    [InlineData(EUnitCondition.Fast, 8)]
    public void An_ailment_leaves_as_many_of_six_turns_as_it_promises(EUnitCondition ailment, int turns)
    {
        using var bench = new SkillBench("COLM", "GATEWARDEN", ("SWEEPER", 5), ("SWEEPER", 7));
        var (foe, twin) = (bench.Battle.Enemys![0], bench.Battle.Enemys[1]);
        // The ailment is set in the twin's turn, so that the count starts from the same point for
        // each of them.
        bench.Await(twin);
        bench.Afflict(foe, ailment);
        bench.Wait();
        // Nobody does anything, so turns come twice as quickly as usual.
        Assert.Equal(turns, bench.TurnsOf(foe, twin, 6));
        // Another six turns have to pass before the ailment is expected to be gone.
        bench.TurnsOf(foe, twin, 6);
        Assert.False(foe.IsUnitCondition(ailment));
    }

    [Fact]
    public void Who_sees_nothing_hits_less_and_is_hit_more()
    {
        using var bench = new SkillBench("COLM", "GATEWARDEN", ("SWEEPER", 2));
        var (user, foe) = (bench.User, bench["SWEEPER"]);
        // Both rates are taken before the affliction, as blindness is to raise one and lower the
        // other.
        var (aimed, dodged) = (MissRate(user, foe), MissRate(foe, user));
        bench.Afflict(user, EUnitCondition.Blindness);
        Assert.True(MissRate(user, foe) > aimed);
        Assert.True(MissRate(foe, user) < dodged);

        int MissRate(Unit attacker, Unit target) => bench.Battle.GetAvoidRate(attacker, target, attacker.GetAttackSkill()!);
    }

    [Fact]
    public void A_shade_takes_a_blow()
    {
        using var bench = new SkillBench("PELL", "LAMPLIGHTER", ("COLM", 2), ("SWEEPER", 3));
        var (friend, foe) = (bench["COLM"], bench["SWEEPER"]);
        bench.Use("SK_LAMPLIGHTER_LAMPSHADE", 2);
        int health = friend.CurrentStatus.param.hp, shade = friend.Shields.Single().hp;
        bench.Use(foe, foe.GetAttackSkill()!.SkillID!, 2);
        // The shade must be worn but not broken: one of 40 may have 1 to 39 left. Single also
        // fails if it is gone.
        Assert.InRange(friend.Shields.Single().hp, 1, shade - 1);
        Assert.Equal(health, friend.CurrentStatus.param.hp);
    }

    [Fact]
    public void Half_of_the_jewels_change_hands()
    {
        using var bench = new SkillBench("BRAMM", "HEWER", ("COLM", 2), ("SWEEPER", 6));
        // The friend starts with nothing, so his 45 can only come from the skill.
        using (bench.Battle.Change()) bench["COLM"].Gems = 0;
        bench.Use("SK_HEWER_HALF_EACH", 2);
        Assert.Equal((45, 45), (bench.User.Gems, bench["COLM"].Gems));
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(5, false)]
    public void Two_ring_a_bell_together_side_by_side(int x, bool rings)
    {
        using var bench = new SkillBench("HARKEN", "BELLRINGER", ("WICK", x), ("SWEEPER", 0));
        var (user, partner, foe) = (bench.User, bench["WICK"], bench["SWEEPER"]);
        bench.Await(user);
        using (bench.Battle.Change()) partner.Gems = 100;
        var bell = user.GetSkillData("SK_PAIR_IMPROVED_BELL")!;
        Assert.Equal(rings, user.CheckEnableUseSkill(bell) && user.IsUseSkillCollabo(bell));
        // At x 5 the partner is too far away, and the refusal is all there is to check.
        if (!rings) return;
        int health = foe.CurrentStatus.param.hp;
        bench.Use("SK_PAIR_IMPROVED_BELL", 1);
        Assert.True(foe.CurrentStatus.param.hp < health);
        // The partner pays as well: 25 of the 100 set above.
        Assert.Equal((75, 75), (user.Gems, partner.Gems));
    }

    [Fact]
    public void Another_tune_is_played_for_two_turns()
    {
        using var bench = new SkillBench("HARKEN", "BELLRINGER", ("SWEEPER", 6));
        var user = bench.User;
        bench.Use("SK_BELLRINGER_CHANGE_OF_TUNE", 1);
        bench.Await(user);
        Assert.Contains(user.BattleSkills, static skill => skill.SkillID == "SK_BELLRINGER_DING");
        Assert.DoesNotContain(user.BattleSkills, static skill => skill.SkillID == "SK_BELLRINGER_NOON");
        // Three more rounds go by before the old tune is looked for; the turns between are not
        // checked.
        for (int i = 0; i < 3; i++)
        {
            bench.Wait();
            bench.Await(user);
        }
        Assert.Contains(user.BattleSkills, static skill => skill.SkillID == "SK_BELLRINGER_NOON");
    }

    [Fact]
    public void Who_flies_passes_over_a_foe_and_others_go_round()
    {
        Assert.True(Crosses("SUZU", "KITELANCER"));
        Assert.False(Crosses("RENN", "SETTER"));

        static bool Crosses(string unit, string job)
        {
            using var bench = new SkillBench(unit, job, ("SWEEPER", 3));
            bench.Await(bench.User);
            // The foe at 3 blocks the straight way from 1 to 5, so only who passes over it ends at
            // 5.
            bench.Battle.Move(bench.User, bench.Battle.CurrentMap![5, SkillBench.Middle]);
            return bench.User.x == 5;
        }
    }

    /// <summary>
    /// The same push moves one foe from 2 to 4 and leaves the other at 2.
    /// </summary>
    [Theory]
    [InlineData("SWEEPER", 4)]
    [InlineData("LEFTOVER", 2)]
    public void By_its_nature_a_foe_may_stay_where_it_is(string foe, int x)
    {
        using var bench = new SkillBench("COLM", "DOCKHAND", (foe, 2));
        bench.Use("SK_DOCKHAND_MAN_OVERBOARD", 2);
        Assert.Equal(x, bench[foe].x);
        Assert.False(bench[foe].IsDead);
    }
}
