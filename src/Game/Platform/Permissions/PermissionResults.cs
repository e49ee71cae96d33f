namespace VIDA;

/// <summary>What a device answered when the game asked for a right.</summary>
public interface IPermissionListener
{
    bool IsReceivedPermissionResult();
    void ResetState();
    PermissionResultData? GetPermissionResultData();
}

/// <summary>Keeps the last answer until the game takes it. Answers may come on another thread.</summary>
public class AndroidPermissionActivityListener : IPermissionListener
{
    public enum eState
    {
        None = 0,
        WaitForPermissionResult = 1,
        ReceivedPermissionsResult = 2,
    }

    private volatile eState m_State;
    private volatile PermissionResultData? m_PermissionResultData;

    public void onRequestPermissionsResult(PermissionResultData result)
    {
        m_PermissionResultData = result;
        m_State = eState.ReceivedPermissionsResult;
    }

    public bool IsReceivedPermissionResult() => m_State == eState.ReceivedPermissionsResult;
    public void ResetState() => m_State = eState.None;
    public PermissionResultData? GetPermissionResultData() => m_PermissionResultData;
}

/// <summary>One entry of each list for every right that was asked for.</summary>
public class PermissionResultData
{
    public int m_RequestCode;
    public string[] m_Permissions = [];
    public int[] m_GrantResults = [];
    public bool[] m_IsCheckedHideDialog = [];

    public int ResultCount => m_GrantResults?.Length ?? 0;

    public PermissionInfo? GetPermissionInfo(int index) =>
        (uint)index < (uint)ResultCount ? new PermissionInfo(m_Permissions[index], m_GrantResults[index], m_IsCheckedHideDialog[index]) : null;
}

public class PermissionInfo(string permissionName, int grantResult, bool isCheckedHideDialog)
{
    public const int GRANT_RESULT_APPROVED = 0;
    public const int GRANT_RESULT_REJECTED = -1;
    public const int GRANT_RESULT_REJECTED_HIDE_DIALOG = -2;

    public string m_PermissionName = permissionName;
    public int m_GrantResult = grantResult;
    public bool m_IsCheckedHideDialog = isCheckedHideDialog;

    public bool IsApproved => m_GrantResult == GRANT_RESULT_APPROVED;
    public bool IsRejected => !IsApproved;

    /// <summary>The player doesn't want to be asked again.</summary>
    public bool IsCheckedHideDialog => m_IsCheckedHideDialog;
}
