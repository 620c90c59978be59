/*
 * Posts the device id and content version through its base class and receives the balance tables
 * in one response. The tables stay raw JSON, because DownloadDataFromServer saves them as text and
 * needs no typed rows.
 */
using Game.Data.Server;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quorvane.Messages;

namespace Loafster;

/// <summary>Fetches all balance tables.</summary>
public sealed class BalanceMessage(string path, int? version = null)
    : QuorvaneBalancePrototypesMessage<BalanceMessage.Response>(path, version)
{
    public sealed class Response : ResponseBase
    {
        /// <summary>
        /// A table that the response lacks stays null. TryWrite then logs an error and skips it,
        /// while the other tables are still saved.
        /// </summary>
        public JToken? GeneralSettings { get; init; }
        public JToken? Startups { get; init; }
        public JToken? CharLevel { get; init; }
        public JToken? Features { get; init; }
        public JToken? Goals { get; init; }
        public JToken? TutorQuest { get; init; }
        public JToken? RespectBoosters { get; init; }
        public JToken? StatBoosters { get; init; }
        public JToken? Stories { get; init; }
        /// <summary>
        /// The JSON key differs from the property name, so the attribute is needed to fill it.
        /// </summary>
        [JsonProperty("InvestGoals")] public JToken? Invests { get; init; }
        public JToken? PremiumBoosters { get; init; }
        [JsonProperty("IAPCryptals")] public JToken? CryptalsIAP { get; init; }
        [JsonProperty("IAPMoney")] public JToken? MoneyIAP { get; init; }
        [JsonProperty("IAPOffers")] public JToken? OffersIAP { get; init; }
        public JToken? AdOffers { get; init; }
        public JToken? Cohorts { get; init; }
        public JToken? Drone { get; init; }
        public JToken? Achievements { get; init; }
    }
}
