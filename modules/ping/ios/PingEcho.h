/** How many milliseconds the host takes to send an echo, or -1 if none comes within `patience`. */
double askForEcho(const char *host, double patience);
