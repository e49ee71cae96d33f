/*
 * Tells the game whether it holds a right and asks the device for one. requestPermission keeps the
 * callback and passes the request to DeviceRights.Service, which puts its answer into the shared
 * listener. Update looks there each frame and calls the callback, so the caller hears back from
 * the main loop and not from the thread that answered.
 */
using Jx;

namespace VIDA;

public enum ePermissionTypes
{
    WRITE_EXTERNAL_STORAGE = 0,
    LOCATION = 1,
}

/// <summary>What a device lets the game do. On a desktop it may write its files, knows no place, and nobody is asked.</summary>
public class DeviceRights
{
    /// <summary>
    /// Can be replaced by a platform that really asks; the checks and requests of PermissionManager
    /// go through it.
    /// </summary>
    public static DeviceRights Service { get; set; } = new();

    public virtual bool Has(string permission) => permission == PermissionManager.PERMISSION_ID_WRITE_EXTERNAL_STORAGE;

    /// <summary>
    /// Answers within the call. The three lists share one index and must be equally long, since
    /// GetPermissionInfo reads them side by side.
    /// </summary>
    public virtual void Request(string permission, AndroidPermissionActivityListener listener) => listener.onRequestPermissionsResult(new()
    {
        m_Permissions = [permission],
        m_GrantResults = [Has(permission) ? PermissionInfo.GRANT_RESULT_APPROVED : PermissionInfo.GRANT_RESULT_REJECTED],
        m_IsCheckedHideDialog = [!Has(permission)],
    });

    public virtual void OpenSettings()
    {
    }
}

/// <summary>Asks the device for rights, one at a time, and hands its answer on in the main thread.</summary>
public class PermissionManager : MonoSingleton<PermissionManager>
{
    public const string PERMISSION_ID_WRITE_EXTERNAL_STORAGE = "android.permission.WRITE_EXTERNAL_STORAGE";
    public const string PERMISSION_ID_LOCATION = "android.permission.ACCESS_FINE_LOCATION";

    private readonly AndroidPermissionActivityListener m_Listener = new();
    /// <summary>
    /// There is room for one: a request made before the last answer was delivered takes its place.
    /// </summary>
    private Action<PermissionResultData?>? onRequestPermissionResult;

    public static string GetPermissionID(ePermissionTypes permissionType) => permissionType switch
    {
        ePermissionTypes.WRITE_EXTERNAL_STORAGE => PERMISSION_ID_WRITE_EXTERNAL_STORAGE,
        ePermissionTypes.LOCATION => PERMISSION_ID_LOCATION,
        _ => "",
    };

    public static string GetPermissionNameText(ePermissionTypes permissionType) => permissionType switch
    {
        ePermissionTypes.WRITE_EXTERNAL_STORAGE => LocalizedText.Get("embed.PERMISSION_NAME_WRITE_EXTERNAL_STORAGE"),
        ePermissionTypes.LOCATION => LocalizedText.Get("embed.PERMISSION_NAME_LOCATION"),
        _ => "",
    };

    /// <summary>
    /// A type without an identifier is logged by Known and counts as not held.
    /// </summary>
    public static bool hasPermission(ePermissionTypes permissionType) => Known(permissionType) is { } id && DeviceRights.Service.Has(id);

    public static void openApplicationConfig() => DeviceRights.Service.OpenSettings();

    /// <summary>
    /// The callback comes in a later Update, even if the device answers at once. For an unknown
    /// type nothing is asked and the callback isn't called.
    /// </summary>
    public void requestPermission(ePermissionTypes permissionType, Action<PermissionResultData?> callback)
    {
        if (Known(permissionType) is not { } id) return;
        onRequestPermissionResult = callback;
        DeviceRights.Service.Request(id, m_Listener);
    }

    protected override void Initialize() => Objects.Keep(GameObject);

    // A device may answer without ever pausing the game, so every frame looks.
    protected override void Update()
    {
        if (!m_Listener.IsReceivedPermissionResult()) return;
        // Both are copied and the state is cleared before the call, because the callback may
        // request again. The default device answers inside that request, and a reset after the
        // call would wipe out the new answer and callback.
        var (waiting, answer) = (onRequestPermissionResult, m_Listener.GetPermissionResultData());
        onRequestPermissionResult = null;
        m_Listener.ResetState();
        waiting?.Invoke(answer);
    }

    private static string? Known(ePermissionTypes type)
    {
        if (GetPermissionID(type) is { Length: > 0 } id) return id;
        DebugUtility.LogError("Did not found permission id -> " + type);
        return null;
    }
}
