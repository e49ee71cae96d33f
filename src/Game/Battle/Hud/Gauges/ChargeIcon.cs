namespace VIDA;

/// <summary>Shows that the unit prepares a skill.</summary>
public class ChargeIcon : Component
{
    public GameObject? ChargeIconTemplate;

    private GameObject? mChargeIcon;

    public void Open() => GameUtility.SetGameObjectActive(mChargeIcon, true);

    public void Close() => GameUtility.SetGameObjectActive(mChargeIcon, false);

    protected override void Start()
    {
        if (!ChargeIconTemplate) return;
        mChargeIcon = Objects.Copy(ChargeIconTemplate!, Transform);
        mChargeIcon.SetActive(false);
    }
}
