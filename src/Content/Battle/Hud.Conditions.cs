using static VIDA.EUnitCondition;
using static VIDA.StatusEffect;

namespace Content.Battle;

// Which sign stands for what holds for a unit.
internal static partial class Hud
{
    private static readonly Dictionary<Sign, EUnitCondition> SignsOfConditions = new()
    {
        [Sign.Water] = Poison | DisableEsaWater | Freeze,
        [Sign.Thunder] = Paralysed | DisableEsaThunder,
        [Sign.Star] = Stun,
        [Sign.Dark] = Sleep | GoodSleep | DisableEsaDark,
        [Sign.Heart] = Charm,
        [Sign.Tower] = Stone,
        [Sign.Eye] = Blindness,
        [Sign.Lock] = DisableSkill | DisableBuff | DisableDebuff | Stop | DisableHeal | DisableSingleAttack | DisableAreaAttack |
            DisableDecCT | DisableIncCT | DisableMaxDamageHp | DisableMaxDamageMp | DisableSideAttack | DisableBackAttack |
            DisableObstReaction | DisableForcedTargeting | DisableSupport,
        [Sign.Boot] = DisableMove,
        [Sign.Sword] = DisableAttack,
        [Sign.Down] = Zombie,
        [Sign.X] = DeathSentence,
        [Sign.Fire] = Berserk | Rage | DisableEsaFire,
        [Sign.Anvil] = DisableKnockback,
        [Sign.Speed] = Fast,
        [Sign.Steps] = Slow | Donsoku | Slip,
        [Sign.Plus] = AutoHeal,
        [Sign.Spark] = AutoJewel,
        [Sign.Wind] = DisableEsaWind,
        [Sign.Shine] = DisableEsaShine,
        [Sign.Burst] = Bomb,
    };

    private static readonly Dictionary<eOtherStatus, Sign> SignsOfStates = new()
    {
        [eOtherStatus.SHIELD] = Sign.Shield,
        [eOtherStatus.FORCED_TARGETING] = Sign.Target,
        [eOtherStatus.BE_FORCED_TARGETED] = Sign.Target,
        [eOtherStatus.PROTECT] = Sign.Guild,
        [eOtherStatus.GUARD] = Sign.Guild,
    };

    /// <summary>In the order in which the game numbers them: conditions first, then the other states.</summary>
    private static Sprite[] ConditionSigns() =>
    [
        .. Enum.GetValues<EUnitCondition>().Select(SignOf).Concat(Enumerable.Range(0, (int)eOtherStatus.MAX).Select(static i => SignsOfStates[(eOtherStatus)i])).Select(Skin.Of),
    ];

    private static Sign SignOf(EUnitCondition condition) => SignsOfConditions.Where(pair => pair.Value.HasFlag(condition)).ToArray() is [var only] ? only.Key
        : throw new InvalidOperationException($"{condition} needs one sign in {nameof(SignsOfConditions)}.");
}
