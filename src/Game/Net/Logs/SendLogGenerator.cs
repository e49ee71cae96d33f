using Vrn.Auth;
using Vrn.Device;

namespace VIDA;

public partial class FlowNode_SendLogMessage
{
    /// <summary>Builds the text of a log record out of names and values. They are put between quotes as they stand.</summary>
    public class SendLogGenerator
    {
        private readonly OrderedDictionary<string, string> dict = [];

        public void Add(string tag, string? value)
        {
            if (!string.IsNullOrEmpty(value)) dict.Add(Quoted(tag), Quoted(value));
        }

        /// <summary>Adds what is known about device and player.</summary>
        public virtual void AddCommon(bool bDeviceID, bool bOsname, bool bOkyakusamaCode, bool bUserAgent)
        {
            if (bDeviceID) Add("DeviceID", GameManager.Instance.DeviceId);
            if (bOsname) Add("OSNAME", DeviceInfo.OSNAME);
            if (bOkyakusamaCode) Add("OkyakusamaCode", PlayerPrefsUtility.GetString(PlayerPrefsUtility.CONFIG_OKYAKUSAMACODE, null));
            if (bUserAgent && Session.DefaultSession?.UserAgent is { Length: > 0 } agent) dict.Add(Quoted("UserAgent"), agent); // an object already
        }

        public void AddOriginal(Image? image, Label? text)
        {
            if (image && image!.Sprite) Add("image", image.Sprite!.Name);
            if (text) dict.Add(Quoted("text"), Quoted(text!.Text));
        }

        public string GetSendMessage() => "{" + string.Join(',', dict.Select(static pair => pair.Key + ":" + pair.Value)) + "}";

        private static string Quoted(string text) => $"\"{text}\"";
    }
}
