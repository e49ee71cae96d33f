/*
 * Draws the attacking and the defending party and switches between their pages. RefreshParty reads
 * both parties, fills the slots, leaders and combat power, and then calls ChangeDrawDeck to bring
 * page, buttons and global variables into line. The flag mIsActiveAttackParty decides whose leader
 * counts. The leader is read back from the view it is bound to, so the views must be filled before
 * anything asks for it.
 */
namespace VIDA;

// Those who attack and those who defend, on a page each.
public partial class ArenaWindow
{
    public GameObject? PartyInfo, DefensePartyInfo, VsPartyInfo;
    public GameObject?[] PartyUnitSlots = [], DefenseUnitSlots = [];

    /// <summary>The attackers once more, face to face with the other side.</summary>
    public GameObject?[] VsUnitSlots = [];

    /// <summary>For each place, the mark of somebody who stands in the party twice.</summary>
    public GameObject?[] PartyUnitSameObject = [], DefenseUnitSameObject = [];
    public GameObject? PartyUnitLeader, PartyUnitLeaderVS, DefenseUnitLeader;
    public GameObject? AttackDeckWindow, AttackDeckWindowIcon, DefenseDeckWindow, DefenseDeckWindowIcon;
    public Label? AtkTotalCombatPowerText, DefTotalCombatPowerText, ReadyPlayerTotalCombatPowerText;

    /// <summary>At the way to each party, while a member could keep a free card.</summary>
    public GameObject? AttackLacksCard, DefenceLacksCard;
    public Button? DeckNextButton, DeckPrevButton, ChangeLeaderSkillButton_Atk, ChangeLeaderSkillButton_Def;

    /// <summary>
    /// Changes only in ChangeDrawDeck, which also updates everything that depends on it.
    /// </summary>
    private bool mIsActiveAttackParty = true;

    /// <summary>
    /// Null until RefreshParty has bound a unit to the leader's view of the current page, or when
    /// that view is missing.
    /// </summary>
    private UnitData? Leader => (mIsActiveAttackParty ? PartyUnitLeader : DefenseUnitLeader).OrNull() is { } view ? DataSource.FindDataOfClass<UnitData>(view, null) : null;

    /// <summary>Whoever looks at outfits or the leader's skill means the party whose page shows.</summary>
    public void SyncArenaGlobalVars()
    {
        GlobalVars.OverWritePartyType.Set(mIsActiveAttackParty ? eOverWritePartyType.Arena : eOverWritePartyType.ArenaDef);
        // Without a leader the previously selected ID stays.
        if (Leader is { } leader) GlobalVars.SelectedLSChangeUnitUniqueID.Set(leader.UniqueID);
        if ((mIsActiveAttackParty ? AttackDeckWindow : DefenseDeckWindow).OrNull() is { } page) GameParameter.UpdateAll(page);
    }

    /// <summary>
    /// Applies the settings that belong to this kind of party to each unit. The order matters,
    /// since the first place is the leader's, and a place may be null.
    /// </summary>
    private static UnitData?[] UnitsOf(PlayerPartyTypes type) => [.. Player.FindPartyOfType(type).ToUnits().Select(unit => UnitOverWriteUtility.Apply(unit, type))];

    /// <summary>Answers with the leader.</summary>
    private static UnitData? Draw(PlayerPartyTypes type, UnitData?[] units, GameObject?[] slots, GameObject?[] twins, GameObject? panel, Label? power)
    {
        // Zip ends with the shorter list, so units beyond the slots are not drawn, and an empty
        // list of marks draws none.
        foreach (var (slot, unit) in slots.Zip(units)) slot.Show(unit);
        foreach (var (mark, unit) in twins.Zip(units)) GameUtility.SetGameObjectActive(mark, unit != null && UnitSameGroupParam.IsSameUnitInParty(units, unit.UnitID!));
        panel.Show(Player.FindPartyOfType(type));
        GameUtility.SetText(power, PartyUtility.CalcTotalCombatPower([.. units.Take(slots.Length)])); // the defence has more places than may fight
        return units[0];
    }

    /// <summary>
    /// The kind of party is bound to each page before the first page is chosen, because choosing it
    /// updates that page's parameters.
    /// </summary>
    private void StartDecks()
    {
        DeckNextButton.OrNull()?.Clicked.Add(OnDeckNextButtonClick);
        DeckPrevButton.OrNull()?.Clicked.Add(OnDeckPrevButtonClick);
        AttackDeckWindow.Show(PlayerPartyTypes.Arena);
        DefenseDeckWindow.Show(PlayerPartyTypes.ArenaDef);
        ChangeDrawDeck(true);
    }

    /// <summary>
    /// There are just two pages: next leads to the defence, previous back to the attack.
    /// </summary>
    private void OnDeckNextButtonClick() => ChangeDrawDeck(false);

    private void OnDeckPrevButtonClick() => ChangeDrawDeck(true);

    private void RefreshParty()
    {
        var (units, guards) = (UnitsOf(PlayerPartyTypes.Arena), UnitsOf(PlayerPartyTypes.ArenaDef));
        GameUtility.SetGameObjectActive(AttackLacksCard, ContestParts.LacksCard(units));
        // Only as many defenders as there are slots are checked, so a reserve without a card
        // raises no sign.
        GameUtility.SetGameObjectActive(DefenceLacksCard, ContestParts.LacksCard(guards.Take(DefenseUnitSlots.Length)));
        var leader = Draw(PlayerPartyTypes.Arena, units, PartyUnitSlots, PartyUnitSameObject, PartyInfo, AtkTotalCombatPowerText);
        // The same attackers fill the face-to-face view, where the empty list leaves out the marks
        // for twins.
        Draw(PlayerPartyTypes.Arena, units, VsUnitSlots, [], VsPartyInfo, ReadyPlayerTotalCombatPowerText);
        PartyUnitLeader.Show(leader);
        PartyUnitLeaderVS.Show(leader);
        DefenseUnitLeader.Show(Draw(PlayerPartyTypes.ArenaDef, guards, DefenseUnitSlots, DefenseUnitSameObject, DefensePartyInfo, DefTotalCombatPowerText));
        // Keeps the current page, but runs again now that the leaders are bound, since the
        // selected unit and the skill button depend on them.
        ChangeDrawDeck(mIsActiveAttackParty);
        // The party's power may have changed, and with it the rival who gets the sign.
        MarkReach();
    }

    private void ChangeDrawDeck(bool attack)
    {
        mIsActiveAttackParty = attack;
        foreach (var part in new[] { AttackDeckWindow, AttackDeckWindowIcon, (GameObject?)DeckNextButton.OrNull() }) GameUtility.SetGameObjectActive(part, attack);
        foreach (var part in new[] { DefenseDeckWindow, DefenseDeckWindowIcon, (GameObject?)DeckPrevButton.OrNull() }) GameUtility.SetGameObjectActive(part, !attack);
        // Needs the flag set above, since it picks party, leader and page by it.
        SyncArenaGlobalVars();
        // Only the button of the page on show is set, because Leader answers for that page alone.
        GameUtility.SetButtonIntaractable(attack ? ChangeLeaderSkillButton_Atk : ChangeLeaderSkillButton_Def, ContestParts.CanLeadWithCard(Leader));
    }
}
