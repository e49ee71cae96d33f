/*
 * Sends form posts to the chat service as tasks that a component steps through. The public methods
 * build a form, Send turns it into a finished HttpCall, and Run sends that, waits and calls one of
 * the two callbacks. Nothing goes over the network until the returned task is run.
 */
using System.Collections;
using System.Net.Http;
using Engine;

namespace Slack;

public class PostMessageData
{
    public string token = "", channel = "", text = "", parse = "", link_names = "", username = "", icon_url = "", icon_emoji = "";
}

public class UploadData
{
    /// <summary>
    /// StringContent throws on null, and the multipart form refuses a blank file name, so filename
    /// must be set for pictures too.
    /// </summary>
    public string token = "", filename = "", title = "", initial_comment = "", channels = "";
}

/// <summary>Posts messages, pictures and recordings to a chat of the developers. The caller brings the token; start the tasks on a component.</summary>
public static class SlackAPI
{
    public static string ServiceAddress { get; set; } = "https://slack.com";

    public static IEnumerator PostMessage(PostMessageData data, Action? onSuccess, Action<string>? onError)
    {
        using var form = new FormUrlEncodedContent(
        [
            new("token", data.token), new("channel", data.channel), new("text", data.text), new("parse", data.parse),
            new("link_names", data.link_names), new("username", data.username), new("icon_url", data.icon_url), new("icon_emoji", data.icon_emoji),
        ]);
        // Send copies the form into bytes before it returns, so the form may be disposed here
        // although the request hasn't gone out yet.
        return Send("chat.postMessage", form, onSuccess, onError);
    }

    public static IEnumerator UploadScreenShot(UploadData data, byte[]? contents, Action? onSuccess, Action<string>? onError)
    {
        // Without a picture the task ends and neither callback is called.
        if (contents is null) yield break;
        yield return Upload(data, data.title, contents, "image/png", onSuccess, onError);
    }

    /// <summary>Sends the file and deletes it, whatever comes of it.</summary>
    public static IEnumerator UploadScreenRecording(UploadData data, Action? onSuccess, Action<string>? onError)
    {
        // A missing file throws here, before anything is sent and without a call to onError.
        byte[] contents = File.ReadAllBytes(data.filename);
        void Then(Action? next)
        {
            // The file goes before the caller's callback runs, so that callback can no longer read
            // it.
            File.Delete(data.filename);
            next?.Invoke();
        }
        // The title is made from the active scene; data.title is not used. Both callbacks are
        // wrapped, so the file is deleted even if the caller passed none.
        yield return Upload(data, $"画面録画({SceneManager.ActiveScene})", contents, "video/mp4",
            () => Then(onSuccess), error => Then(() => onError?.Invoke(error)));
    }

    private static IEnumerator Upload(UploadData data, string title, byte[] contents, string type, Action? onSuccess, Action<string>? onError)
    {
        using var form = new MultipartFormDataContent
        {
            { new StringContent(data.token), "token" },
            { new StringContent(title), "title" },
            { new StringContent(data.initial_comment), "initial_comment" },
            { new StringContent(data.channels), "channels" },
        };
        var file = new ByteArrayContent(contents);
        file.Headers.TryAddWithoutValidation("Content-Type", type);
        form.Add(file, "file", data.filename);
        return Send("files.upload", form, onSuccess, onError);
    }

    private static IEnumerator Send(string method, HttpContent form, Action? onSuccess, Action<string>? onError)
    {
        var call = new HttpCall("POST", $"{ServiceAddress}/api/{method}") { Body = form.ReadAsByteArrayAsync().GetAwaiter().GetResult() };
        // A multipart type also names the boundary that this form chose, without which the
        // receiver couldn't tell the parts apart.
        call.Headers["Content-Type"] = form.Headers.ContentType!.ToString();
        return Run(call, onSuccess, onError);
    }

    private static IEnumerator Run(HttpCall call, Action? onSuccess, Action<string>? onError)
    {
        call.Send();
        yield return call;
        // Only the call's own error decides; the text of the answer isn't looked at.
        if (call.Error is { } error) onError?.Invoke(error);
        else onSuccess?.Invoke();
        call.Dispose();
    }
}
