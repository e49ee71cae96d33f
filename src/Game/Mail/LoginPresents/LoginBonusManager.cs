using System.Collections;

namespace VIDA;

/// <summary>The screen of the month: its window, and beside it that of all days that the player ever came.</summary>
[Pin(PIN_OT_WINDOW_DESTROY, "LoginBonusをCloseした", PinTypes.Output, 100)]
public class LoginBonusManager : Screen
{
    public const int PIN_OT_WINDOW_DESTROY = 100;

    public string LoginBonusMonthPrefab = "", TotalBonusPrefab = "";

    /// <summary>Takes the month's place until the player has been told of that.</summary>
    public string FirstDayPrefab = "";
    public GameObject? PrefabRoot;
    public bool ShowTotalBonus;

    public string TableID { get; set; } = "";

    /// <summary>It opens by itself after signing in; otherwise the player came to look.</summary>
    public bool IsLoginCall { get; set; }

    protected override void Awake() => (GlobalVars.MonthlyLoginBonus_SelectTableIname, GlobalVars.MonthlyLoginBonus_SelectRecoverDay) = ("", -1);

    protected override void Start()
    {
        if (PrefabRoot && LoginBonusMonthPrefab != "") StartTask(Load());
        else DebugUtility.LogError($"{this} has no place for its windows, or no window of the month.");
    }

    private IEnumerator Load()
    {
        var total = ShowTotalBonus ? AssetManager.LoadAsync<GameObject>(TotalBonusPrefab) : null;
        string path = IsLoginCall || GameManager.Instance.Player.LoginBonus30days is not null ? LoginBonusMonthPrefab : FirstDayPrefab;
        var month = AssetManager.LoadAsync<GameObject>(path)!;
        while (!month.isDone || total is { isDone: false }) yield return null;
        if (total is not null) Open(total, TotalBonusPrefab);
        if (Open(month, path) is not { } window) yield break;
        if (window.Get<LoginBonusWindowMonthly>() is { } days) (days.TableID, days.IsConfigWindow) = (TableID, !IsLoginCall);
        window.RequireComponent<DestroyEventListener>().Listeners += _ => Fire(PIN_OT_WINDOW_DESTROY);
    }

    private GameObject? Open(LoadRequest load, string path)
    {
        if (load.asset is GameObject template) return path == FirstDayPrefab ? Objects.Copy(template) : Objects.Copy(template, PrefabRoot!.Transform); // that one lies on a sheet of its own
        DebugUtility.LogError($"Failed to load '{path}'");
        return null;
    }
}
