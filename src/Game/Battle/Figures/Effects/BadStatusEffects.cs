/*
 * Loads the table of conditions with their effects and keeps them in static fields.
 * LoadQuestAssetEffects fetches the quest assets and runs LoadEffects, which reads the table
 * through BadStatusEffectParam, loads the effects one after another and publishes the list at the
 * end. LoadBigUnitEffects works on that published list, so it has to run afterwards. The loaders
 * are coroutines and do their work as somebody steps them; UnloadEffects lets go of the list and
 * the curse effect.
 */
using System.Collections;

namespace VIDA;

/// <summary>How each condition looks on a figure. The first in the table that a unit has is shown.</summary>
public static class BadStatusEffects
{
    private const string BAD_STATUS_FILE_PATH = "Data/badstatus";

    public static List<Desc>? Effects;
    public static GameObject? CurseEffect;
    public static string CurseEffectAttachTarget = "";
    public static string CurseEffectAttachTargetBigUnit = "";

    /// <summary>
    /// Needs both the table and the curse effect; a load without quest assets leaves the latter as
    /// it was.
    /// </summary>
    public static bool IsLoaded() => Effects is not null && CurseEffect;

    public static BadStatusEffectParam? LoadBadStatusEffectParam()
    {
        var param = new BadStatusEffectParam();
        return param.Load() ? param : null;
    }

    public static IEnumerator LoadEffects(QuestAssets? assets)
    {
        // An unreadable table ends the load here, with the earlier Effects and curse values
        // untouched.
        if (LoadBadStatusEffectParam() is not { } param) yield break;
        foreach (var effect in param.effects)
        {
            var request = AssetManager.LoadAsync<GameObject>(effect.EffectPath);
            while (request is { isDone: false }) yield return null;
            // Large units start with the ordinary effect; LoadBigUnitEffects replaces it where a
            // special one is named and loads. After a failed load the entry stays in the list
            // without an effect.
            effect.Effect = effect.EffectBigUnit = request?.asset as GameObject;
            if (!effect.Effect) DebugUtility.LogError($"状態異常[{effect.Key}]のエフェクト[{effect.NameEffect}]を読み込めませんでした。");
        }
        if (assets)
        {
            CurseEffect = assets!.CurseEffect;
            CurseEffectAttachTarget = assets.CurseEffectAttachTarget;
            CurseEffectAttachTargetBigUnit = assets.CurseEffectAttachTargetBigUnit;
        }
        // Set last, so nobody finds a new list whose ordinary effects are still loading.
        Effects = param.effects;
    }

    /// <summary>Large units have effects of their own where the table names them.</summary>
    public static IEnumerator LoadBigUnitEffects()
    {
        foreach (var effect in Effects ?? [])
        {
            if (string.IsNullOrEmpty(effect.NameEffectBigUnit)) continue;
            var request = AssetManager.LoadAsync<GameObject>(effect.EffectBigUnitPath);
            while (request is { isDone: false }) yield return null;
            if (request?.asset is GameObject found) effect.EffectBigUnit = found;
        }
    }

    public static IEnumerator LoadQuestAssetEffects()
    {
        var request = AssetManager.LoadAsync<QuestAssets>("UI/QuestAssets");
        while (request is { isDone: false }) yield return WaitFor.EndOfFrame;
        // Stepped by hand, so that each wait of LoadEffects becomes a wait for the end of the
        // frame.
        for (var load = LoadEffects(request?.asset as QuestAssets); load.MoveNext();) yield return WaitFor.EndOfFrame;
    }

    public static void UnloadEffects()
    {
        Effects = null;
        CurseEffect = null;
    }

    public sealed class Desc
    {
        public EUnitCondition Key;
        public GameObject? Effect;
        public string NameEffectBigUnit = "";
        public GameObject? EffectBigUnit;
        public string AttachTarget = "";
        public string AttachTargetBigUnit = "";

        /// <summary>The figure pulses with it; clear for none.</summary>
        public Color BlendColor;
        public string AnimationName = "";
        public string NameEffect = "";

        public string EffectPath => "Effects/" + NameEffect;
        public string EffectBigUnitPath => "Effects/" + NameEffectBigUnit;
    }

    /// <summary>Reads the table.</summary>
    public sealed class BadStatusEffectParam
    {
        public List<Desc> effects = [];

        /// <summary>
        /// False for a missing or empty table; one with just a header loads as an empty list.
        /// </summary>
        public bool Load()
        {
            if (AssetManager.LoadTextData(BAD_STATUS_FILE_PATH) is not { Length: > 0 } text) return false;
            Parse(text);
            return true;
        }

        public void Parse(string text)
        {
            effects = [];
            using var reader = new StringReader(text);
            string[] header = (reader.ReadLine() ?? "").Split('\t');
            while (reader.ReadLine() is { } line)
            {
                if (line.Length == 0) continue;
                string[] row = line.Split('\t');
                // Finds cells by column name, so columns may come in any order. An absent column
                // gives an empty text, and so does a row that ends early, such as one of three
                // cells under seven names.
                string At(string column) => Array.IndexOf(header, column) is >= 0 and var i && i < row.Length ? row[i] : "";
                if (!Enum.TryParse(At("ID"), ignoreCase: true, out EUnitCondition key))
                {
                    // A row with an unknown condition is logged and skipped, and the rest still
                    // load in table order.
                    DebugUtility.LogException(new FormatException($"{BAD_STATUS_FILE_PATH}: there is no condition {At("ID")}."));
                    continue;
                }
                effects.Add(new()
                {
                    Key = key,
                    BlendColor = GameUtility.ParseColor(At("COLOR")),
                    AnimationName = At("ANIMATION"),
                    NameEffect = At("EFFECT"),
                    AttachTarget = At("TARGET"),
                    AttachTargetBigUnit = At("TARGET_BIGUNIT"),
                    NameEffectBigUnit = At("EFFECT_BIGUNIT"),
                });
            }
        }
    }
}
