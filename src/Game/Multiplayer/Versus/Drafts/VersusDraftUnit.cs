/*
 * Draws the cards of a draft: units in the shared pool, and the slots that hold the player's own
 * picks. A pool card is set up by its list, passes taps back to that list, and is then told about
 * cursors and picks. A slot goes from Initialize through Selecting to Select. Both kinds switch
 * between a face and a secret icon, so a hidden unit can be shown as taken without revealing which
 * it is.
 */
namespace VIDA;

/// <summary>A unit of the pool, which may lie face down.</summary>
public class VersusDraftUnit : Component
{
    public GameObject? Face, SecretIcon;
    public GameObject? PlayerCursor, EnemyCursor;
    public GameObject? PlayerPick, EnemyPick;
    public Label? Name;
    public VIDA_Button? Button;

    public UnitData? UnitData { get; private set; }

    /// <summary>One of the sides has it.</summary>
    public bool IsSelected { get; private set; }
    /// <summary>
    /// Records how the unit was dealt. DecideUnit may turn the card up, but this stays true.
    /// </summary>
    public bool IsHidden { get; private set; }
    /// <summary>
    /// One flag serves both sides and holds the value of the last ShowCursor call, whichever side
    /// that was for.
    /// </summary>
    public bool HasCursor { get; private set; }

    public void SetUp(VersusDraftList list, UnitData unit, bool isHidden)
    {
        (UnitData, IsHidden) = (unit, isHidden);
        DataSource.Bind(GameObject, unit);
        Button.OrNull()?.AddListener(_ => list.Tap(this));
        foreach (var mark in new[] { PlayerCursor, EnemyCursor, PlayerPick, EnemyPick }) GameUtility.SetGameObjectActive(mark, false);
        // Comes after UnitData is set, since Turn reads the job's name from it when the card lies
        // face up.
        Turn(up: !isHidden);
    }

    public void ShowCursor(bool isPlayer, bool on)
    {
        HasCursor = on;
        GameUtility.SetGameObjectActive(isPlayer ? PlayerCursor : EnemyCursor, on);
    }

    public void ClearCursors()
    {
        ShowCursor(true, false);
        ShowCursor(false, false);
    }

    /// <param name="isSeen">Whoever takes a hidden unit sees it then; nobody else does.</param>
    public void DecideUnit(bool isPlayer, bool isSeen)
    {
        IsSelected = true;
        GameUtility.SetGameObjectActive(isPlayer ? PlayerPick : EnemyPick, true);
        if (isSeen) Turn(up: true);
    }

    /// <summary>For those who look on.</summary>
    public void NameSides(string first, string second)
    {
        // The marks are switched off in SetUp, so their labels have to be searched for among
        // inactive objects too.
        foreach (var (mark, name) in new[] { (PlayerCursor, first), (PlayerPick, first), (EnemyCursor, second), (EnemyPick, second) })
            GameUtility.SetText(mark.OrNull()?.InChildren<Label>(inactive: true), name);
    }

    private void Turn(bool up)
    {
        GameUtility.SetGameObjectActive(Face, up);
        GameUtility.SetGameObjectActive(SecretIcon, !up);
        // The name is blanked on a hidden card, as it would give the unit away. A unit without a
        // current job also shows an empty name.
        GameUtility.SetText(Name, up ? UnitData!.CurrentJob?.Param.name ?? "" : "");
    }
}

/// <summary>A place for one of the player's own picks.</summary>
public class VersusDraftSelectedUnit : Component
{
    public GameObject? Face, SelectingMark, SecretIcon;

    public void Initialize()
    {
        foreach (var part in new[] { Face, SelectingMark, SecretIcon }) GameUtility.SetGameObjectActive(part, false);
    }

    public void Selecting() => GameUtility.SetGameObjectActive(SelectingMark, true);

    /// <param name="unit">None for one that lies face down.</param>
    public void SetUnit(UnitData? unit)
    {
        GameUtility.SetGameObjectActive(SecretIcon, unit is null);
        GameUtility.SetGameObjectActive(Face, unit is not null);
        // A hidden pick binds no data, so nothing about the unit reaches this slot.
        if (unit is null) return;
        DataSource.Bind(GameObject, unit);
        GameParameter.UpdateAll(GameObject);
    }

    public void Select(UnitData? unit)
    {
        GameUtility.SetGameObjectActive(SelectingMark, false);
        SetUnit(unit);
    }
}
