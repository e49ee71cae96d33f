using System.Net.Http.Headers;
using System.Net.Http.Json;
using System.Text.Json;
using VIDA;

namespace Tessaril;

/// <summary>The player's other device, which takes the game over with a passcode and knows just enough words for that.</summary>
internal sealed partial class Visit
{
    private void SignInElsewhere()
    {
        string? code = null;
        var hub = GameManager.Instance;
        VIDA.Network.RequestAPI(new ReqOrvauthPasscode(hub.SecretKey, hub.DeviceId, www =>
        {
            code = Jx.JSONParser.parseJSONObject<WebAPI.JSON_BodyResponse<JSON_PassCode>>(www.text ?? "").body.passcode;
            VIDA.Network.RemoveAPI();
        }));
        visitor.Until("There is a passcode", () => code is not null);

        const string secret = "another";
        using var client = new System.Net.Http.HttpClient { BaseAddress = new Uri(VIDA.Network.Host + "/") };
        string device = Ask("orvauth/register", "device_id", new { secret_key = secret });
        Admit();
        device = Ask("orvauth/migrate", "old_device_id", new { device_id = device, secret_key = secret, passcode = code });
        Admit();
        Ask("login", "cuid", new { });

        void Admit() => client.DefaultRequestHeaders.Authorization =
            new AuthenticationHeaderValue("orvauth", Ask("orvauth/accesstoken", "access_token", new { device_id = device, secret_key = secret }));

        string Ask(string path, string wanted, object parameters)
        {
            using var answer = client.PostAsJsonAsync(path, new { param = parameters }).GetAwaiter().GetResult();
            using var told = JsonDocument.Parse(answer.Content.ReadAsStringAsync().GetAwaiter().GetResult());
            return told.RootElement.GetProperty("body").GetProperty(wanted).GetString() ?? "";
        }
    }
}
