using System.Globalization;
using System.Reflection;

namespace VIDA.Tests;

/// <summary>Fills the fields of records from words like <c>eff_type=Heal</c>, <c>conds=Poison,Slow</c> or <c>trg.cnt=1</c>.</summary>
internal static class Fields
{
    /// <summary>What names in a field mean. A field is looked for with its record first.</summary>
    private static readonly Dictionary<string, Type> Meanings = new()
    {
        ["JSON_SkillParam.type"] = typeof(ESkillType), ["JSON_SkillParam.timing"] = typeof(ESkillTiming),
        ["JSON_CondEffectParam.type"] = typeof(ConditionEffectTypes), ["JSON_UnitParam.type"] = typeof(EUnitType),
        ["JSON_QuestParam.type"] = typeof(QuestTypes), ["JSON_EventTrigger.type"] = typeof(EEventType),
        ["UnitEntryTrigger.type"] = typeof(UnitEntryTypes), ["JSON_TrickParam.dmg_type"] = typeof(eTrickDamageType),
        ["JSON_WeatherDetailParam.target"] = typeof(EWeatherTarget), ["JSON_SkillAdditionalParam.cond"] = typeof(SkillAdditionalParam.eAdditionalCond),
        ["JSON_GimmickEvent.type"] = typeof(GimmickEventTriggerType), ["ev_type"] = typeof(eGimmickEventType),
        ["type"] = typeof(ProtectTypes), ["timing"] = typeof(EffectCheckTimings), ["cond"] = typeof(ESkillCondition), ["conds"] = typeof(EUnitCondition),
        ["eff_type"] = typeof(SkillEffectTypes), ["target"] = typeof(ESkillTarget), ["eff_target"] = typeof(ESkillTarget),
        ["sran"] = typeof(ESelectType), ["ssco"] = typeof(ESelectType), ["eff_shape"] = typeof(ESelectType), ["line"] = typeof(ELineType),
        ["atk_type"] = typeof(AttackTypes), ["atk_det"] = typeof(AttackDetailTypes), ["elem"] = typeof(EElement), ["atk_elems"] = typeof(EElement),
        ["is_elems"] = typeof(EElement), ["calc"] = typeof(SkillParamCalcTypes), ["eff_calc"] = typeof(SkillParamCalcTypes),
        ["ct_calc"] = typeof(SkillParamCalcTypes), ["ctrl_d_calc"] = typeof(SkillParamCalcTypes), ["ct_type"] = typeof(ECastTypes),
        ["react_d_type"] = typeof(DamageTypes), ["shield_d_type"] = typeof(DamageTypes), ["dmg_type"] = typeof(DamageTypes),
        ["shield_type"] = typeof(ShieldTypes), ["kb_dir"] = typeof(eKnockBackDir), ["tl_type"] = typeof(eTeleportType),
        ["tsk_pos"] = typeof(eTeleportSkillPos), ["aag"] = typeof(eAbsorbAndGive), ["jdtype"] = typeof(JewelDamageTypes),
        ["target_ex"] = typeof(eSkillTargetEx), ["manipulate"] = typeof(ManipulateTypes), ["eff_range"] = typeof(EEffRange),
        ["dir"] = typeof(EUnitDirection), ["trg"] = typeof(EEventTrigger), ["detail"] = typeof(EEventGimmick), ["side"] = typeof(EUnitSide),
        ["skil_prio"] = typeof(SkillCategory), ["formula"] = typeof(WeaponFormulaTypes),
        ["buff_prio"] = typeof(ParamTypes),
    };

    public static T Fill<T>(T record, IEnumerable<string> words) where T : notnull
    {
        foreach (string word in words)
            if (!TrySet(record, word)) throw new InvalidDataException($"{record.GetType().Name} has no place for {word}.");
        return record;
    }

    /// <summary>A value that grows with a skill's rank is set for its first rank and its last alike.</summary>
    public static bool TrySet(object record, string word)
    {
        if (word.Split('=', 2) is not [var name, var value]) return false;
        var type = record.GetType();
        if (name.Split('.', 2) is [var outer, var inner]) return type.GetField(outer) is { } part && TrySet(Inner(record, part), $"{inner}={value}");
        FieldInfo[] fields = type.GetField(name) is { } plain
            ? [plain]
            : [.. new[] { "_ini", "_max", "ini", "max" }.Select(end => type.GetField(name + end)).OfType<FieldInfo>()];
        foreach (var field in fields) field.SetValue(record, Read(value, field.FieldType, Meanings.GetValueOrDefault($"{type.Name}.{name}") ?? Meanings.GetValueOrDefault(name)));
        return fields.Length > 0;
    }

    /// <summary>Adds an entry to an array of a record.</summary>
    public static void Append(object record, string name, object entry)
    {
        var field = record.GetType().GetField(name)!;
        var old = (Array?)field.GetValue(record);
        var longer = Array.CreateInstanceFromArrayType(field.FieldType, (old?.Length ?? 0) + 1);
        old?.CopyTo(longer, 0);
        longer.SetValue(entry, longer.Length - 1);
        field.SetValue(record, longer);
    }

    // Of a list, its only entry.
    private static object Inner(object record, FieldInfo field)
    {
        if (field.GetValue(record) is null or Array { Length: 0 })
        {
            if (field.FieldType.IsArray) Append(record, field.Name, Activator.CreateInstance(field.FieldType.GetElementType()!)!);
            else field.SetValue(record, Activator.CreateInstance(field.FieldType));
        }
        return field.GetValue(record) is Array list ? list.GetValue(0)! : field.GetValue(record)!;
    }

    private static object Read(string text, Type type, Type? meaning)
    {
        if (type.IsArray)
        {
            string[] parts = text.Split(',');
            var list = Array.CreateInstanceFromArrayType(type, parts.Length);
            for (int i = 0; i < parts.Length; i++) list.SetValue(Read(parts[i], type.GetElementType()!, meaning), i);
            return list;
        }
        if (type == typeof(string)) return text;
        if (!long.TryParse(text, CultureInfo.InvariantCulture, out long number))
        {
            number = Convert.ToInt64(Enum.Parse(meaning ?? throw new InvalidDataException($"{text} is no number."), text), CultureInfo.InvariantCulture);
            if (meaning == typeof(EUnitCondition)) number = BitOperations.Log2((ulong)number);
        }
        return Convert.ChangeType(number, type, CultureInfo.InvariantCulture);
    }
}
