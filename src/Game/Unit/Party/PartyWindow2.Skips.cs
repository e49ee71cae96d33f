namespace VIDA;

// Quests that the player skips with tickets.
public partial class PartyWindow2
{
    private void RefreshRaid()
    {
    }

    private void OnStaminaChange() => RefreshRaid();
}
