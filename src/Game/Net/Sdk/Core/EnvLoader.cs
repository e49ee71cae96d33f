/*
 * Posts the program's version to a server and turns the JSON answer into environments. The
 * Response constructor does all the reading: top-level values go into an environment first, then
 * those of the entry under body/environments, and Add files the result in Envs and routes
 * "default" to it.
 */
using Vrn.DOM;
using Vrn.DOM.Json;

namespace Vrn.Network;

/// <summary>Asks a server for its environments.</summary>
public sealed class EnvLoader<TEnv>(string url) : Request<EnvLoader<TEnv>, EnvLoader<TEnv>.Response>
    where TEnv : struct, Configuration.IEnvironment
{
    public override string GetUrl() => url;
    /// <summary>
    /// The path alone, without host or query: an address ending in "/chkver2" gives "/chkver2".
    /// </summary>
    public override string GetPath() => new Uri(url).AbsolutePath;
    public override string GetMethod() => "POST";
    public override Dictionary<string, object?> GetParameters() => new() { ["ver"] = VIDA.Network.Version };

    public sealed class Response : Response<Response>
    {
        public Response(WebInternalResponse response)
        {
            using var document = Document.Parse(response.Payload ?? []);
            var root = document.Root.GetObject();
            // Top-level values are taken before the entry's own, so an entry overrides what it
            // repeats and keeps the rest.
            var env = new TEnv();
            foreach (var member in root)
                if (member.Name != "body") Take(ref env, member.Name, member.Value);
            // An answer without a body still yields an environment, named "error", so its status
            // and message reach the caller.
            if (!root.TryGetValue("body", out Value body))
            {
                Add("error", env);
                return;
            }
            if (!body.GetObject().TryGetValue("environments", out Value environments)) return;
            foreach (var one in environments.GetObject())
            {
                // The member's key serves as the name unless env_name replaces it.
                string name = one.Name;
                foreach (var member in one.Value.GetObject())
                {
                    if (member.Name == "env_name") name = member.Value.ToString();
                    else Take(ref env, member.Name, member.Value);
                }
                Add(name, env);
            }
        }

        /// <summary>From a program version, or "default", to the name of its environment.</summary>
        public Dictionary<string, string> VerRoute { get; } = [];

        public OrderedDictionary<string, TEnv> Envs { get; } = [];

        private void Add(string name, TEnv env)
        {
            Envs[name] = env;
            VerRoute.Add("default", name); // a second environment is an error
        }

        private static void Take(ref TEnv env, string key, IValue value)
        {
            // SetValue takes text, so whole numbers are written culture-free; other kinds of value
            // are skipped.
            if (value.IsLong()) env.SetValue(key, value.ToLong().ToString(System.Globalization.CultureInfo.InvariantCulture));
            else if (value.IsString()) env.SetValue(key, value.ToString());
        }
    }
}
