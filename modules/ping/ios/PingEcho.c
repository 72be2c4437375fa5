#include "PingEcho.h"
#include <netdb.h>
#include <netinet/in.h>
#include <poll.h>
#include <stdlib.h>
#include <string.h>
#include <sys/socket.h>
#include <time.h>
#include <unistd.h>

static double now(void)
{
  struct timespec time;
  clock_gettime(CLOCK_MONOTONIC, &time);
  return time.tv_sec * 1e3 + time.tv_nsec / 1e6;
}

double askForEcho(const char *host, double patience)
{
  // By default only addresses that the phone can reach now, also where the network knows IPv6 alone.
  struct addrinfo hints = { .ai_flags = AI_DEFAULT }, *address;
  if (getaddrinfo(host, NULL, &hints, &address)) return -1;
  int isV6 = address->ai_family == AF_INET6;
  int protocol = isV6 ? IPPROTO_ICMPV6 : IPPROTO_ICMP;
  struct pollfd wire = { .fd = socket(address->ai_family, SOCK_DGRAM, protocol), .events = POLLIN };

  // Its kind, its checksum, and at random what the echo repeats: by that it is known.
  uint16_t request[8];
  arc4random_buf(request, sizeof request);
  request[0] = htons((isV6 ? 128 : 8) << 8);
  request[1] = 0;
  uint32_t sum = 0;
  for (int i = 0; i < 8; i++) sum += request[i];
  request[1] = ~(sum % 0xFFFF);

  double start = now(), time = 0, result = -1;
  int isSent = sendto(wire.fd, request, sizeof request, 0, address->ai_addr, address->ai_addrlen) > 0;
  freeaddrinfo(address);

  // An iPhone also hands over what other apps are told, and with IPv4 a header before it. So the end is looked at.
  uint8_t message[1500];
  while (isSent && result < 0 && time < patience && poll(&wire, 1, patience - time) > 0) {
    ssize_t echo = recv(wire.fd, message, sizeof message, 0) - (ssize_t)sizeof request;
    time = now() - start;
    if (echo >= 0 && message[echo] == (isV6 ? 129 : 0) && !memcmp(&message[echo + 6], &request[3], 10)) result = time;
  }
  close(wire.fd);
  return result;
}
