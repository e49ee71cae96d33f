/*
 * Fills the list of attack details with one row for each thing worth telling. RefreshAtkDetails
 * empties the list, then adds what the unit reflects and absorbs, then its general rates, then the
 * bonuses by kind of attack from the table. Changes too small for a grade get no row. The texts
 * for reflection and absorption are built up word by word: the message methods return only what
 * must be appended to the text so far, and NewWord leaves out repeated words.
 */
namespace VIDA;

// What the unit adds to kinds of attack, withstands, dodges, reflects and absorbs.
public partial class BattleUnitDetail
{
    public GameObject? GoAtkDetailParent;
    public BattleUnitDetailAtkDetail? AtkDetailBaseItem;

    // By kind of row and by kind of attack.
    private static readonly BattleBonus[][] Bonuses =
    [
        [BattleBonus.NoDivAttack, BattleBonus.SlashAttack, BattleBonus.PierceAttack, BattleBonus.BlowAttack, BattleBonus.ShotAttack,
         BattleBonus.MagicAttack, BattleBonus.JumpAttack],
        [BattleBonus.Resist_NoDiv, BattleBonus.Resist_Slash, BattleBonus.Resist_Pierce, BattleBonus.Resist_Blow, BattleBonus.Resist_Shot,
         BattleBonus.Resist_Magic, BattleBonus.Resist_Jump],
        [BattleBonus.Avoid_NoDiv, BattleBonus.Avoid_Slash, BattleBonus.Avoid_Pierce, BattleBonus.Avoid_Blow, BattleBonus.Avoid_Shot,
         BattleBonus.Avoid_Magic, BattleBonus.Avoid_Jump],
    ];

    /// <summary>What to write after the text so far to name a kind of damage; nothing if it is there already.</summary>
    public static string GetManipulateDamageTypeMsg(DamageTypes type, string msg) => NewWord(type switch
    {
        DamageTypes.TotalDamage => "TOTALDAMAGE",
        DamageTypes.PhyDamage => "PHYDAMAGE",
        DamageTypes.MagDamage => "MAGDAMAGE",
        _ => "",
    }, msg);

    /// <summary>
    /// An element outside the range up to Dark adds nothing. Otherwise the key comes from the
    /// enum's name, so Fire asks for "ELEM_FIRE", and renaming a member changes the key.
    /// </summary>
    public static string GetManipulateElementTypeMsg(int element, string msg) =>
        NewWord(element is >= 0 and <= (int)EElement.Dark ? "ELEM_" + ((EElement)element).ToString().ToUpperInvariant() : "", msg);

    /// <summary>What a single power does, and to which damage.</summary>
    internal static string NameOf(Unit.UnitManipulate power) =>
        LocalizedText.Get(power.manipulate == ManipulateTypes.Absorption ? "quest.BUD_AD_ALL_ABSORPTION" : "quest.BUD_AD_ALL_REFLECTION",
            GetManipulateDamageTypeMsg(power.damageType, "") + GetManipulateElementTypeMsg(power.element, ""));

    /// <summary>
    /// An empty text means that there is nothing to tell, so no row is made.
    /// </summary>
    public void CreateBattleUnitDetailAtkDetail(BattleUnitDetailAtkDetail.eAllType type, string msg)
    {
        if (msg.Length > 0) Add(GoAtkDetailParent, AtkDetailBaseItem, row => row.SetAll(type, eBudFluct.NONE, msg));
    }

    public void CreateManipulateAtkDetail(List<Unit.UnitManipulate> all)
    {
        // Who reflects all damage needs no list of its kinds.
        bool total = all.Exists(static entry => entry.damageType == DamageTypes.TotalDamage);
        // Runs once for what is reflected and once for what is absorbed, each giving up to two
        // rows: one for damage, one for elements.
        foreach (var (kind, type) in new[]
                 {
                     (ManipulateTypes.Reflection, BattleUnitDetailAtkDetail.eAllType.REFLECTION),
                     (ManipulateTypes.Absorption, BattleUnitDetailAtkDetail.eAllType.ABSORPTION),
                 })
        {
            string damages = "", elements = "";
            foreach (var entry in all)
            {
                // Powers with a value below 1 don't count.
                if (entry.value < 1 || entry.manipulate != kind) continue;
                // The text so far goes in and only the missing part comes back, so += never
                // doubles a word. With total damage in the list, other kinds of damage are left
                // out.
                if (!total || entry.damageType == DamageTypes.TotalDamage) damages += GetManipulateDamageTypeMsg(entry.damageType, damages);
                elements += GetManipulateElementTypeMsg(entry.element, elements);
            }
            CreateBattleUnitDetailAtkDetail(type, damages);
            CreateBattleUnitDetailAtkDetail(type, elements);
        }
    }

    private static string NewWord(string key, string msg)
    {
        string word = key.Length == 0 ? "" : LocalizedText.Get("quest.BUD_AD_" + key);
        // Looks for the word anywhere in the text, so a word that is part of a longer one already
        // written is also left out.
        if (word.Length == 0 || msg.Contains(word, StringComparison.Ordinal)) return "";
        // The joining text goes only between words: the first comes back bare, the second with the
        // joiner before it.
        return msg.Length == 0 ? word : LocalizedText.Get("quest.BUD_AD_ADDMSG") + word;
    }

    private void RefreshAtkDetails(Unit unit)
    {
        // Without the parent or the template there is nowhere to put rows, so the whole list is
        // skipped.
        if (!Clear(GoAtkDetailParent, AtkDetailBaseItem)) return;
        CreateManipulateAtkDetail(unit.SkillManipulate);
        var now = unit.CurrentStatus;
        // Recovery is normal at 100, so its distance from 100 is graded: 130 gives 30, which is
        // UP_M, and 100 gives no row.
        foreach (var (type, value) in new[]
                 {
                     (BattleUnitDetailAtkDetail.eAllType.HIT, now[BattleBonus.HitRate]),
                     (BattleUnitDetailAtkDetail.eAllType.AVOID, now[BattleBonus.AvoidRate]),
                     (BattleUnitDetailAtkDetail.eAllType.RECOVER, now.param.rec - 100),
                     (BattleUnitDetailAtkDetail.eAllType.CRI_DMG, now[BattleBonus.CriticalDamageRate]),
                 })
        {
            if (ExchgBudFluct(value) is not eBudFluct.NONE and var grade)
                Add(GoAtkDetailParent, AtkDetailBaseItem, row => row.SetAll(type, grade, ""));
        }
        // Both indices are cast to enums below, so the table's rows must keep the order of eType
        // and its columns that of AttackDetailTypes. Kind 1 with type 2 reads Resist_Pierce and
        // makes a RESIST row.
        for (int kind = 0; kind < Bonuses.Length; kind++)
        {
            for (int type = 0; type < Bonuses[kind].Length; type++)
            {
                if (ExchgBudFluct(now[Bonuses[kind][type]], eFluctChk.ATK_DETAIL) is not eBudFluct.NONE and var grade)
                    Add(GoAtkDetailParent, AtkDetailBaseItem, row => row.SetAtkDetail((AttackDetailTypes)type, (BattleUnitDetailAtkDetail.eType)kind, grade, ""));
            }
        }
    }
}
