using System.Collections;

namespace VIDA;

/// <summary>Shares an invitation to the game, with a picture of the screen or without.</summary>
[Pin(PIN_IN_PICTURE, "ShareScreenshot", PinTypes.Input)]
[Pin(PIN_IN_TEXT, "ShareText", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
public class FlowNode_ShareScreenshot : FlowNodePersistent
{
    public const int PIN_IN_PICTURE = 0, PIN_IN_TEXT = 1, PIN_OUT_SUCCESS = 10;

    public bool changeOrientation;
    public string imageName = "Screenshot";

    /// <summary>What is told instead of the invitation.</summary>
    public Label? Words;

    private bool isProcessing;

    public override void OnActivate(int pinID)
    {
        if (pinID is PIN_IN_PICTURE or PIN_IN_TEXT && !isProcessing) StartTask(Share(withPicture: pinID == PIN_IN_PICTURE));
    }

    private IEnumerator Share(bool withPicture)
    {
        isProcessing = true;
        string text = Words.OrNull()?.Text ?? LocalizedText.Get("sys.SHARE_MESSAGE");
        if (Network.Hosting == Hosting.Operated) text += "\n" + LocalizedText.Get("sys.SHARE_URL") + (withPicture ? "" : "?pid=User_invite&c=Others"); // else there is no site
        string? file = null;
        if (withPicture)
        {
            var capture = GameObject.RequireComponent<ScreenCapture>();
            capture.SaveScreenshot(changeOrientation);
            while (capture.isCapturing) yield return null;
            file = Save(capture.Image);
        }
        ShareSheet.Service.Send(text, file, subject: LocalizedText.Get("sys.SHARE_SUBJECT"));
        isProcessing = false;
        ActivateOutputLinks(PIN_OUT_SUCCESS);
    }

    private string? Save(byte[] picture)
    {
        string file = Path.Combine(Paths.Persistent, imageName + ".jpg");
        try
        {
            File.WriteAllBytes(file, picture);
            return file;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            DebugUtility.LogWarning(e.Message);
            return null;
        }
    }
}

/// <summary>Invites the player's friends of a social network, and signs in there first if need be.</summary>
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_OUT_NOT_CONNECTED, "FacebookNotConnected", PinTypes.Output)]
public class FlowNode_FacebookInvite : FlowNode
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 1, PIN_OUT_NOT_CONNECTED = 2;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REQUEST) return;
        if (SocialLogin.Service.CurrentAccessToken is not null) Invite();
        else SocialLogin.Service.LogInWithReadPermissions(["public_profile", "email", "user_friends"], OnSignIn);
    }

    private void OnSignIn(SocialLogin.Result? result)
    {
        if (result is { AccessToken.Length: > 0, Error: null or "" })
        {
            Invite();
            return;
        }
        DebugUtility.Log("FlowNode_FacebookShare | " + (result is null ? "Null Response." : "Error: " + result.Error));
        ActivateOutputLinks(PIN_OUT_NOT_CONNECTED);
    }

    private void Invite()
    {
        SocialLogin.Service.AppRequest($"{LocalizedText.Get("sys.SHARE_MESSAGE")} <br> {LocalizedText.Get("sys.SHARE_URL")}");
        ActivateOutputLinks(PIN_OUT_SUCCESS);
    }
}

/// <summary>Counts for missions that the player has linked a social account.</summary>
[NodeType("System/CheckFBLoginStatus", DefaultNodeColor)]
[Pin(1, "Start", PinTypes.Input)]
[Pin(2, "Complete", PinTypes.Output)]
public class FlowNode_CheckFBLoginStatus : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        GameManager.Instance.Player.OnFacebookLogin();
        ActivateOutputLinks(2);
    }
}
