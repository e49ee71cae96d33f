/*
 * Holds the fields of the account service's answers, plus Facebook_Migrate, which keeps a found
 * identity in static fields until FlowNode_MigrateAccount uses it.
 */
namespace VIDA;

public class Json_AttachFacebookToDeviceResponse
{
    public int linked;
    public string transaction_id;
    public string device_id;
    public string secret_key;
    public string related_id;
    public int lv;
    public string name;
}

/// <summary>
/// FlowNode_CheckFacebookID takes a missing id and the text "0" alike as no linked account.
/// </summary>
public class Json_ReqCheckFacebookIDResponse
{
    public string facebook_id;
    public string apple_id;
}

public class Json_ReqRegisterDeviceToFacebookResponse
{
    public string transaction_id;
    public string related_id;
}

public class JSON_Migrate
{
    public string old_device_id = "";
}

public class JSON_PassCode
{
    public string passcode;
    public int expires_in;
}

/// <summary>What a social login hands back.</summary>
public class Json_FacebookData
{
    public string permissions;
    public long expiration_timestamp;
    public string access_token;
    public string user_id;
    public long last_refresh;
    public string[] granted_permissions;
    public string[] declined_permissions;
    public int callback_id;
}

/// <summary>The identity of an account that a social sign-in found, until the player takes it over.</summary>
public static class Facebook_Migrate
{
    /// <summary>
    /// Empty means that nothing waits to be taken over. FlowNode_MigrateAccount needs both fields
    /// filled and empties both once it has saved them.
    /// </summary>
    public static string old_device_id = "";
    public static string old_secret_key = "";
}
