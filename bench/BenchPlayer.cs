/*
 * Talks to the server over HTTP as one signed-in player. SignIn makes three calls whose order is
 * fixed, since each needs the answer before it: the device id buys a token, and the token allows
 * the new player whose fuid becomes Id. Later calls go through the public Ask, which adds that
 * token, and Cut picks single values out of the answers.
 */
using System.Net.Http;
using System.Text;
using Server;

namespace Bench;

/// <summary>A player without a game, who asks the server directly.</summary>
internal sealed class BenchPlayer(HttpClient client, string token, string id)
{
    public string Token => token;

    /// <summary>Under which others know the player.</summary>
    public string Id => id;

    public static async Task<BenchPlayer> SignIn(GameServer server)
    {
        var client = new HttpClient { BaseAddress = new Uri(server.Address) };
        string device = Cut(await Ask(client, "orvauth/register", "{\"secret_key\":\"s\"}", null), "device_id");
        string token = Cut(await Ask(client, "orvauth/accesstoken", $"{{\"device_id\":\"{device}\",\"secret_key\":\"s\"}}", null), "access_token");
        return new(client, token, Cut(await Ask(client, "playnew", "{\"permanent_id\":\"x\"}", token), "fuid"));
    }

    public Task<string> Ask(string path, string parameters) => Ask(client, path, parameters, token);

    /// <summary>The first value of that name in an answer.</summary>
    public static string Cut(string json, string name)
    {
        // The searched text is three characters longer than the name. In {"gid":7} it is found at
        // 1, so the value starts at 1 + 6 = 7. A miss gives -1 and lands one below the bound
        // tested next.
        int at = json.IndexOf($"\"{name}\":", StringComparison.Ordinal) + name.Length + 3;
        if (at < name.Length + 3) throw new InvalidDataException($"No {name} in {json[..Math.Min(json.Length, 300)]}");
        // The value ends at the first comma or brace, so this suits numbers and texts that contain
        // neither.
        return json[at..json.IndexOfAny([',', '}'], at)].Trim('"');
    }

    private static async Task<string> Ask(HttpClient client, string path, string parameters, string? token)
    {
        // The parameters are pasted in unescaped and must be valid JSON themselves.
        using var request = new HttpRequestMessage(HttpMethod.Post, path) { Content = new StringContent($"{{\"param\":{parameters}}}", Encoding.UTF8, "application/json") };
        request.Headers.TryAddWithoutValidation("X-ORVANE-REQUEST-ID", Guid.NewGuid().ToString("N"));
        if (token is not null) request.Headers.TryAddWithoutValidation("Authorization", "orvauth " + token);
        using var answer = await client.SendAsync(request);
        return await answer.Content.ReadAsStringAsync();
    }
}
