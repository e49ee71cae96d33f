using System.Collections;

namespace VIDA;

/// <summary>The screen of the month: its window, and beside it that of all days that the player ever came.</summary>
[Pin(PIN_OT_WINDOW_DESTROY, "LoginBonusをCloseした", PinTypes.Output, 100)]
public class LoginBonusManager : Screen
{
    public const int PIN_OT_WINDOW_DESTROY = 100;

    public string LoginBonusMonthPrefab = "", TotalBonusPrefab = "";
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
        var month = AssetManager.LoadAsync<GameObject>(LoginBonusMonthPrefab)!;
        while (!month.isDone || total is { isDone: false }) yield return null;
        if (total is not null) Open(total, TotalBonusPrefab);
        if (Open(month, LoginBonusMonthPrefab) is not { } window) yield break;
        if (window.Get<LoginBonusWindowMonthly>() is { } days) (days.TableID, days.IsConfigWindow) = (TableID, !IsLoginCall);
        window.RequireComponent<DestroyEventListener>().Listeners += _ => Fire(PIN_OT_WINDOW_DESTROY);
    }

    private GameObject? Open(LoadRequest load, string path)
    {
        if (load.asset is GameObject template) return Objects.Copy(template, PrefabRoot!.Transform);
        DebugUtility.LogError($"Failed to load '{path}'");
        return null;
    }
}
