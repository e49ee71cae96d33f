namespace Content.Battle;

/// <summary>Effects that belong to the rules and not to one skill.</summary>
internal static partial class Popups
{
    private static void AddEffects(QuestAssets assets)
    {
        assets.AutoHealEffect = Effect("heal");
        assets.DrainHpEffectTemplate = Effect("heal");
        assets.DrainMpEffectTemplate = Effect("cure");
        assets.RenkeiAura = Effect("aura");
        assets.RenkeiAssist = Effect("help");
        assets.RenkeiCharge = Effect("levelup");
        assets.RenkeiHit = Effect("burst_shine");
        (assets.SummonEffect, assets.UnitChangeEffect, assets.WithdrawUnitEffect) = (Effect("summon"), Effect("summon"), Effect("summon"));
        (assets.ChargeGrnTargetUnit, assets.ChargeRedTargetUnit) = (Effect("mark_help"), Effect("mark_harm"));
        (assets.JumpSpotEffect, assets.JumpFallEffect, assets.KnockBackEffect) = (Effect("mark_landing"), Effect("landing"), Effect("skid"));
        (assets.ProtectTargetEffect, assets.ProtectSelfEffect) = (Effect("guard"), Effect("guard"));
        (assets.CurseEffect, assets.CurseEffectAttachTarget, assets.CurseEffectAttachTargetBigUnit) = (Effect("silence"), "Bip001 Spine1", "Body");
        (assets.CondBombEffect, assets.CondSlipEffect) = (Effect("burst_fire"), Effect("burst_dark"));
        (assets.ManipulateReflectionEffect, assets.ManipulateAbsorptionEffect, assets.ManipulateBreakEffect) = (Effect("guard"), Effect("heal"), Effect("death"));
        assets.ManipulateDamageEffect = Effect("blow");
        assets.ManipulatePierceBreakAll = assets.ManipulatePierceBreakRef = assets.ManipulatePierceBreakAbs = assets.ManipulatePierceBreakDir = Effect("stab");
    }

    private static GameObject Effect(string name) => Ref.To<GameObject>("Effects/" + name);
}
