/*
 * Registers how widgets show abilities, skills, leader skills and bound flags. AddAbilityLooks
 * fills the ValueTable with lambdas that are handed the widget, so bindings are read when an entry
 * runs and not when it is registered. The private methods below answer what several entries ask:
 * whether an ability is derived, which flag is bound, and how a lead or a derived name looks.
 */
using static VIDA.ParameterTypes;

namespace VIDA;

// What abilities and skills have turned into, whose skill leads, and flags that a screen binds.
public partial class GameParameter
{
    private static void AddAbilityLooks(ValueTable t)
    {
        t.When(ABILITY_DERIVED_BADGE, static p => p.IsAbilityDerived());
        t.Add(ABILITY_DERIVED_TEXTCOLOR, static p => p.ShowDerived(p.IsAbilityDerived()));
        // Bound SkillData decides alone; only without it does a SkillParam count as derived, and
        // then only if it is the one the bound SkillDeriveParam leads to.
        t.Add(SKILL_DERIVED_TEXTCOLOR, static p => p.ShowDerived(
            p.Bound<SkillData>() is { } skill ? skill.IsDerivedSkill : p.Bound<SkillParam>() is { } param && p.Bound<SkillDeriveParam>()?.m_DeriveParam == param));
        t.Add(ABILITY_TITLE_DETAIL_TYPE, static p => p.SetImageBySpriteSheet(
            p.GetAbilityParam() is { } ability ? AbilityParam.TypeDetailToSpriteSheetKey(ability.type_detail) : p.Get<ImageSpriteSheet>()?.DefaultKey ?? ""));
        // The cap travels as an object so that null can mean no ability. The cast back unboxes it,
        // so both sources must give exactly an int.
        t.Add(ABILITY_RANKCAP, static p => p.Bound<AbilityData>()?.GetRankMaxCap() ?? (object?)p.Bound<AbilityParam>()?.GetRankCap(), static (p, cap) => p.SetTextValue((int)cap));
        t.Add(ABILITY_ADDRANK, static p => p.Bound<AbilityData>(), static (p, ability) =>
        {
            p.SetTextColor(Tints.Gain);
            p.SetTextValue(ability.Rank);
        });
        t.Text(ABILITY_NAME_BUTTON, static p => p.GetAbilityParam() is not { } ability ? null
            : string.IsNullOrEmpty(ability.iname) || ability.iname.Contains("TUTORIAL") || ability.icon == "AB_MASTER_0" ? "" : ability.name);
        t.Add(ARTIFACT_SETEFFECT_TRIGGER_ICON, static p => p.Bound<SkillAbilityDeriveParam>()?.GetTriggerArtifactParam(p.Index),
            static (p, artifact) => p.LoadIcon(AssetPath.ArtifactIcon(artifact)), static _ => { });
        Sorted(SKILL_ELEMENT, static skill => (int)skill.element_type);
        Sorted(SKILL_ATTACK_DETAIL, static skill => (int)skill.attack_detail);
        Sorted(SKILL_ATTACK_TYPE, static skill => (int)skill.attack_type);
        t.Add(SKILL_USE_COUNT, static p => p.GetShownSkill(), static (p, skill) => p.SetTextValue(skill.count));
        t.Text(ME_UI_SKILL_DESC, static p => p.GetShownSkill()?.MapEffectDesc);

        // A leader leads with a skill of their own (0) or of a card (1).
        t.Add(ARENA_LEADERSKILL_IMAGE, static p => p.Bound<PartyData>(), static (p, party) => p.ShowLead(OwnLeader(party.GetUnitUniqueID(party.LeaderIndex))));
        t.Add(ARENAPLAYER_LEADERSKILLIMAGE, static p => p.GetArenaPlayer()?.Unit?.FirstOrDefault(), static (p, unit) => p.ShowLead(unit));
        // The player's own copy, with the party's overwrites applied, goes before the bound unit,
        // which serves when that copy isn't found.
        t.Add(UNIT_LEADERSKILL_IMAGE, static p => p.GetUnitData(), static (p, unit) =>
            p.ShowLead((unit.IsNotFindUniqueID ? null : OwnLeader(unit.UniqueID)) ?? unit));
        t.When(UNIT_LEADERSKILL_CHANGE_INVENTORY_BUTTON, static p => p.GetUnitData()?.MainConceptCard?.LeaderSkillIsAvailable() == true);
        t.When(UNIT_LEADERSKILL_DETAIL_BUTTON, static p => p.Bound<UnitData>()?.CurrentLeaderSkill is not null);
        // Max is the default of the party lookup, so the button stays disabled where no party type
        // is bound.
        t.Add(UNIT_LEADERSKILL_CHANGE_TOOLTIP_BUTTON, static p => p.Get<Button>()?.Interactable = p.Flag(false) && GlobalVars.IsTutorialEnd
            && p.GetUnitData() is { MainConceptCard: { } card } unit && (unit.TempFlags & UnitData.TemporaryFlags.AllowJobChange) != 0 && card.LeaderSkillIsAvailable()
            && DataSource.FindDataOfClass(p.GameObject, PlayerPartyTypes.Max) != PlayerPartyTypes.Max && !UnitOverWriteUtility.IsSupportPartyType(GlobalVars.OverWritePartyType));

        t.When(GAMEOBJECT_ACTIVE, static p => p.Flag(true));
        // A bound true hides the object; with nothing bound it is shown, as with
        // GAMEOBJECT_ACTIVE.
        t.When(GAMEOBJECT_INACTIVE, static p => !p.Flag(false));
        t.Add(BUTTON_INTERACTABLE, static p => p.Get<Button>()?.Interactable = p.Flag(true));

        void Sorted(ParameterTypes type, Func<SkillParam, int> kind) => t.Add(type, p =>
        {
            // Kind 0 and a missing skill both hide the widget and leave its image alone; kind 3
            // shows it with image 3.
            int shown = p.GetShownSkill() is { } skill ? kind(skill) : 0;
            p.Show(shown > 0);
            if (shown > 0) p.SetImageIndex(shown);
        });

        static UnitData? OwnLeader(long id) => UnitOverWriteUtility.Apply(Player.FindUnitDataByUniqueID(id), GlobalVars.OverWritePartyType, true);
    }

    /// <summary>
    /// The key is the type bool itself, so the flag entries under one binding all read the same
    /// value; unsaid counts only where none is bound.
    /// </summary>
    private bool Flag(bool unsaid) => DataSource.FindDataOfClass(GameObject, unsaid);

    private void ShowLead(UnitData? unit) => SetImageIndex(unit?.IsEquipConceptLeaderSkill() == true ? 1 : 0);

    private bool IsAbilityDerived() =>
        Bound<AbilityData>() is { } ability ? ability.IsDerivedAbility : Bound<AbilityParam>() is { } param && Bound<AbilityDeriveParam>()?.m_DeriveParam == param;

    /// <summary>
    /// Sets a color in both cases, so a widget that was yellow turns white again once its data is
    /// no longer derived.
    /// </summary>
    private void ShowDerived(bool derived)
    {
        var color = derived ? new Color(1, 1, 0, 1) : Color.White;
        SetTextColor(color);
        SetSyncColorOriginColor(color);
    }
}
