namespace VIDA;

// Somebody who is only on a visit.
public partial class UnitEnhanceV3
{
    public UnitRentalProgress GuestPanel;

    /// <summary>Nothing that lasts can be given to a guest.</summary>
    public GameObject[] OnlyForOwn = [];

    /// <summary>What the unit tells as a guest, or has left to tell from a visit.</summary>
    public void OpenGuestTales() => Fire(PIN_OUT_GUEST_TALES);

    private void ShowGuest()
    {
        foreach (var part in OnlyForOwn) part.SetActive(!Unit.IsRental);
        GuestPanel.GameObject.SetActive(Unit.IsRental);
        if (Unit.IsRental) GuestPanel.Activated(UnitRentalProgress.PIN_OPEN);
    }
}
